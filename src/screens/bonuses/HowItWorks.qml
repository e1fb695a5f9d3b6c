import QtQuick
import Norvane

// Explains something of the house, step by step.
Item {
    id: root

    signal finished

    property bool isOpen: false
    property var steps: []  // key paths

    // While it fades it still keeps a second tap from what lies behind, which may be for sale.
    visible: opacity > 0
    opacity: isOpen ? 1 : 0

    Behavior on opacity { NumberAnimation { duration: 250 } }

    PopupGround {}

    BackCatcher {
        visible: root.isOpen
        onBack: root.finished()
    }

    ScrollFrame {
        anchors.centerIn: parent
        contentHeight: list.height

        Column {
            id: list

            width: parent.width
            spacing: 26

            Repeater {
                model: root.steps

                Item {
                    id: step

                    width: list.width
                    height: 120
                    scale: 0

                    SequentialAnimation {
                        running: root.isOpen

                        PropertyAction { target: step; property: "scale"; value: 0 }
                        PauseAnimation { duration: 200 + 120 * index }
                        NumberAnimation { target: step; property: "scale"; to: 1.05; duration: 170; easing.type: Easing.OutCubic }
                        NumberAnimation { target: step; property: "scale"; to: 1; duration: 130 }
                    }

                    Art {
                        id: disc

                        x: words.isRightToLeft ? parent.width - width : 0
                        width: 110
                        height: 110
                        kind: "disc/blue/normal"
                    }

                    PlainText {
                        anchors.centerIn: disc
                        anchors.verticalCenterOffset: -6
                        text: index + 1
                        isTitle: true
                        size: Theme.headText
                    }

                    GameText {
                        id: words

                        x: isRightToLeft ? 0 : 140
                        width: parent.width - 140
                        height: 110
                        key: modelData
                        wraps: true
                        color: Theme.ink
                        align: isRightToLeft ? Text.AlignRight : Text.AlignLeft
                    }
                }
            }

            WoodButton {
                anchors.horizontalCenter: parent.horizontalCenter
                label: "PIGGY_BANK/TUTORIAL_VIEW/GOT_IT"
                onClicked: root.finished()
            }
        }
    }
}
