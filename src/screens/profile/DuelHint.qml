import QtQuick
import Norvane

// Darkens a profile but for the way into a duel, and says what that is for. A tap anywhere ends it.
Item {
    id: root

    property bool isShown: false
    property real duelY: 0

    signal clicked

    opacity: isShown ? 1 : 0
    visible: opacity > 0

    Behavior on opacity { NumberAnimation { duration: root.opacity === 0 ? 300 : 100 } }

    Rectangle {
        x: -2000
        y: -3000
        width: 5000
        height: 8000
        color: "#d0120803"

        MouseArea {
            anchors.fill: parent
            enabled: root.isShown
            onClicked: root.clicked()
        }
    }

    // Each text has an arrow that grows from it to the button.
    Repeater {
        model: [{ key: "DUEL_TUTORIAL/TOP_TEXT", above: 250, arrowX: 0 },
            { key: "DUEL_TUTORIAL/BOTTOM_TEXT", above: 160, arrowX: 832 }]

        Item {
            id: line

            property real shown: root.isShown ? 1 : 0

            y: root.duelY - modelData.above

            Behavior on shown {
                SequentialAnimation {
                    PauseAnimation { duration: index * 200 }
                    NumberAnimation { duration: 500 }
                }
            }

            GameText {
                x: 70
                width: 752
                height: 80
                key: modelData.key
                isTitle: index === 0
                size: index === 0 ? Theme.headText : Theme.bodyText
                color: index === 0 ? "#ffe9b0" : Theme.chalk
                opacity: line.shown
            }

            Item {
                id: arrow

                readonly property real length: modelData.above - y - 6

                x: modelData.arrowX
                y: 30
                width: 60
                height: length * line.shown
                clip: true

                Rectangle {
                    x: 22
                    width: 16
                    height: arrow.length - 40
                    radius: 8
                    color: Theme.brass
                    border.width: 2
                    border.color: Theme.darkWood
                }

                Picture {
                    y: arrow.length - height
                    width: 60
                    height: 60
                    name: "ui/arrow-head"
                    rotation: 180
                }
            }
        }
    }
}
