import QtQuick
import Norvane

StoreView {
    id: root

    tabSelector: tabs
    myBalance: purse
    purchaseAnimationContainer: celebration
    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2 }

    Art {
        anchors.fill: parent
        kind: "room/lobby"
    }

    MouseArea {
        anchors.fill: parent
    }

    Item {
        y: tabs.visible ? tabs.y + tabs.height + 10 : tabs.y
        width: parent.width
        height: parent.height - y

        TabPage {
            isSelected: root.tab === 0
            active: true
            sourceComponent: ProductsTab {
                category: root.category
                myBalance: purse
                onCategoryShown: root.OnCategoryShown()
            }
        }

        TabPage {
            isSelected: root.tab === 1
            sourceComponent: DonationsTab {}
            onOpacityChanged: {
                if (opacity === 1)
                    root.SendDonateStoreOpenEvent()
            }
        }

        TabPage {
            isSelected: root.tab === 2
            sourceComponent: SkippiesTab {}
        }
    }

    BackButton {
        id: back

        y: 48
        onClicked: root.Exit()
    }

    TabStrip {
        id: tabs

        anchors.horizontalCenter: parent.horizontalCenter
        y: 184
        width: 1000
        tabs: ["STORE/TITLE", "STORE/DONATIONS", "STORE/SKIPPIES"]
    }

    StampCardDock {
        anchors.fill: parent
        myBalance: purse
        miniGameViewHolder: chests
    }

    Item {
        id: chests

        anchors.fill: parent
    }

    Item {
        id: celebration

        anchors.fill: parent
    }

    // Above the celebration, whose coins land here.
    ChipsPurse {
        id: purse

        x: back.isRightToLeft ? 40 : parent.width - width - 40
        y: 50
    }

    SkippiesPurse {
        x: back.isRightToLeft ? purse.x + purse.width + 20 : purse.x - width - 20
        y: 50
        enabled: !root.isCelebrating
        onOnSkippiesBalanceClicked: root.SelectSkippiesTab()
    }
}
