import QtQuick
import Norvane

StoreView {
    id: root

    // Each tab is made when it is looked at for the first time, and then stays.
    component Page: Loader {
        property int tab
        readonly property bool isSelected: tab === root.tab

        anchors.fill: parent
        active: false
        enabled: isSelected
        opacity: isSelected ? 1 : 0
        visible: opacity > 0

        onIsSelectedChanged: active = active || isSelected

        Behavior on opacity {
            NumberAnimation { duration: 500; easing.type: Easing.OutQuad }
        }
    }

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

        Page {
            tab: 0
            active: true
            sourceComponent: ProductsTab {
                category: root.category
                myBalance: purse
                onCategoryShown: root.OnCategoryShown()
            }
        }

        Page {
            tab: 1
            sourceComponent: DonationsTab {}
            onOpacityChanged: {
                if (opacity === 1)
                    root.SendDonateStoreOpenEvent()
            }
        }

        Page {
            tab: 2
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
