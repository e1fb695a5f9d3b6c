import QtQuick
import Norvane

BonusesView {
    id: root

    tabSelector: tabs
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
        id: page

        readonly property real begin: 330
        readonly property real fit: Math.min(1, (root.height - begin - 40) / freeCoins.height)

        anchors.fill: parent

        FreeCoinsPage {
            id: freeCoins

            x: (parent.width - width) / 2
            y: page.begin + Math.max(0, (root.height - page.begin - height) * 0.25)
            transformOrigin: Item.Top
            scale: page.fit
            visible: root.tab === 0
            myBalance: purse
            miniGameViewHolder: reveal
        }

        LevelUpList {
            x: 40
            y: page.begin
            width: parent.width - 80
            height: parent.height - y - 30
            visible: root.tab === 1
        }
    }

    BackButton {
        id: back

        y: 48
        onClicked: root.Exit()
    }

    ShapedTitle {
        x: back.isRightToLeft ? purse.x + purse.width + 20 : 170
        y: 40
        width: parent.width - purse.width - 230
        height: 130
        label: root.tab === 0 ? "FREE_COINS/HEADER" : "FREE_COINS/LEVEL_BONUS"
        size: 72
    }

    TabStrip {
        id: tabs

        anchors.horizontalCenter: parent.horizontalCenter
        y: 184
        width: 920
        tabs: ["FREE_COINS/HEADER", "FREE_COINS/LEVEL_BONUS"]
    }

    Item {
        id: reveal

        anchors.fill: parent
    }

    // Above the chests: their coins fly here.
    ChipsPurse {
        id: purse

        x: back.isRightToLeft ? 40 : parent.width - width - 40
        y: 50
    }
}
