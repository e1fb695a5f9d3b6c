import QtQuick
import Norvane

GameRoomTileView {
    id: root

    readonly property color ink: isSelected ? Theme.ink : Theme.parchment

    audioClip: "none"
    lockpad: chains.item ? chains.item.lockpad : null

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

    Loader {
        width: parent.width
        height: parent.height
        active: root.lengthKey !== ""
        opacity: 1 - root.chainsShown
        sourceComponent: Item {
            GameText {
                x: 32
                y: parent.height * 0.07
                width: parent.width - 64
                height: parent.height * 0.22
                key: root.lengthKey
                values: root.lengthValues
                isTitle: true
                color: root.ink
            }

            GameText {
                x: 20
                y: parent.height * 0.3
                width: parent.width - 40
                height: parent.height * 0.14
                visible: root.betAmountText !== ""
                key: "GAME_BOARD/ENTRY"
                size: 30
                color: root.ink
                opacity: 0.75
            }

            // The stake, or that there is none.
            Row {
                y: parent.height * (root.betAmountText !== "" ? 0.42 : 0.34)
                height: parent.height * 0.3
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 10

                Picture {
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.height * 0.8
                    height: width
                    visible: root.betAmountText !== ""
                    name: "ui/coin"
                }

                LocalizedTMP {
                    id: free

                    key: "GAME_BOARD/FREE"
                }

                PlainText {
                    width: Math.min(implicitWidth, root.width - 150)
                    height: parent.height
                    text: root.betAmountText !== "" ? root.betAmountText : free.text
                    isTitle: true
                    size: Theme.titleText
                    color: root.ink
                }
            }

            GameText {
                x: 24
                y: parent.height * 0.73
                width: parent.width - 48
                height: parent.height * 0.18
                key: "POINTS"
                values: [root.pointsToWin]
                size: Theme.smallText
                color: root.ink
            }
        }
    }

    Loader {
        id: chains

        x: 8
        y: 8
        width: parent.width - 16
        height: parent.height - 16
        active: root.chainsShown > 0
        opacity: root.chainsShown
        sourceComponent: Rectangle {
            readonly property alias lockpad: padlock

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
}
