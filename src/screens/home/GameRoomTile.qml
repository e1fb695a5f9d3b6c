import QtQuick
import Norvane

GameRoomTileView {
    id: root

    readonly property color ink: isSelected ? Theme.ink : Theme.parchment

    audioClip: "none"
    lockpad: padlock

    Art {
        anchors.fill: parent
        visible: !root.isSelected
        kind: "plate"
    }

    Art {
        anchors.fill: parent
        visible: root.isSelected
        kind: "card"
    }

    GameText {
        x: 24
        y: 18
        width: parent.width - 48
        height: parent.height * 0.3
        key: root.lengthKey
        values: root.lengthValues
        isTitle: true
        wraps: true
        color: root.ink
    }

    // The stake, or that there is none.
    Row {
        y: parent.height * 0.36
        height: parent.height * 0.32
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 10

        Picture {
            anchors.verticalCenter: parent.verticalCenter
            width: parent.height * 0.8
            height: width
            visible: root.betAmountText !== ""
            name: "ui/coin"
        }

        GameText {
            id: free

            visible: false
            key: "GAME_BOARD/FREE"
        }

        PlainText {
            width: Math.min(implicitWidth, root.width - 120)
            height: parent.height
            text: root.betAmountText !== "" ? root.betAmountText : free.text
            isTitle: true
            size: Theme.titleText
            color: root.ink
        }
    }

    GameText {
        x: 24
        y: parent.height * 0.7
        width: parent.width - 48
        height: parent.height * 0.22
        key: "POINTS"
        values: [root.pointsToWin]
        size: Theme.smallText
        color: root.ink
    }

    Rectangle {
        anchors.fill: parent
        anchors.margins: 8
        visible: opacity > 0
        opacity: root.chainsShown
        radius: 24
        color: "#c0200f05"

        Padlock {
            id: padlock

            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height * 0.1
            width: parent.height * 0.5
            height: width
        }

        GameText {
            x: 16
            y: parent.height * 0.64
            width: parent.width - 32
            height: parent.height * 0.28
            key: "GAME_BOARD/LEVEL_UNLOCK"
            values: [root.levelUnlock]
        }
    }
}
