import QtQuick
import Norvane

MiniGameView {
    id: root

    readonly property string make: Math.min(4, style + 1)

    animationCentre: centre

    BackCatcher {}  // who has earned a prize opens a chest first

    Rectangle {
        anchors.fill: parent
        color: "black"
        opacity: 0

        NumberAnimation on opacity { to: 0.92; duration: 500 }

        NumberAnimation on opacity {
            running: root.isClosing
            to: 0
            duration: 450
        }

        MouseArea {
            anchors.fill: parent
        }
    }

    GameText {
        x: 80
        y: centre.y - 420
        width: parent.width - 160
        height: 140
        key: "PURCHASE_STAMPS/TUTORIAL_3"
        wraps: true
        isTitle: true
        size: Theme.titleText
        color: "#ffe9b0"
        outline: "#5a2f14"
        opacity: root.isShown && root.chosen < 0 ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: 250 } }
    }

    Item {
        id: centre

        x: parent.width / 2
        y: parent.height * 0.47
    }

    LightAnimation {
        x: centre.x - width / 2
        y: centre.y - height / 2
        width: 1000
        height: 1000
        visible: root.isOpened
        opacity: root.isClosing ? 0 : 0.8

        Behavior on opacity { NumberAnimation { duration: 300 } }
    }

    Repeater {
        model: 3

        Item {
            id: chest

            readonly property bool isChosen: root.chosen === index
            readonly property bool isLeft: root.chosen >= 0 && !isChosen

            x: root.width / 2 + (index - 1) * 330 - width / 2
            y: centre.y - height / 2
            z: isChosen ? 1 : 0
            width: 300
            height: 300

            SequentialAnimation {
                running: chest.isChosen

                PauseAnimation { duration: 1500 }
                NumberAnimation {
                    target: chest
                    property: "x"
                    to: centre.x - chest.width / 2
                    duration: 400
                    easing.type: Easing.InOutCubic
                }
            }

            // The others tell what they held, and make way for it.
            SequentialAnimation {
                running: chest.isLeft

                PauseAnimation { duration: 1400 }
                NumberAnimation { target: chest; property: "opacity"; to: 0; duration: 200 }
            }

            Picture {
                id: box

                anchors.fill: parent
                name: "bonuses/chest-" + (root.isOpened && chest.isChosen ? "open-" : "") + root.make
                scale: 0
                opacity: chest.isLeft ? 0.35 : 1

                Behavior on opacity { NumberAnimation { duration: 250 } }

                SequentialAnimation {
                    running: root.isShown

                    PauseAnimation { duration: 300 * index }
                    NumberAnimation { target: box; property: "scale"; to: 1; duration: 450; easing.type: Easing.OutBack }
                }

                SequentialAnimation {
                    running: root.areChestsOn
                    loops: Animation.Infinite

                    PauseAnimation { duration: 160 * index }
                    NumberAnimation { target: box; property: "scale"; to: 1.08; duration: 130; easing.type: Easing.InOutSine }
                    NumberAnimation { target: box; property: "scale"; to: 1; duration: 130; easing.type: Easing.InOutSine }
                    PauseAnimation { duration: 160 * (3 - index) + 500 }
                }

                // The one that was taken rattles until it springs open, and the others now and then before.
                SequentialAnimation {
                    running: chest.isChosen ? !root.isOpened : root.shaking === index && root.chosen < 0
                    loops: Animation.Infinite

                    NumberAnimation { target: box; property: "rotation"; to: 5; duration: 45 }
                    NumberAnimation { target: box; property: "rotation"; to: -5; duration: 90 }
                    NumberAnimation { target: box; property: "rotation"; to: 0; duration: 45 }
                }

                SequentialAnimation {
                    running: chest.isChosen && root.isOpened && !root.isClosing

                    PropertyAction { target: box; property: "rotation"; value: 0 }
                    NumberAnimation { target: box; property: "scale"; to: 1.75; duration: 180; easing.type: Easing.OutCubic }
                    NumberAnimation { target: box; property: "scale"; to: 1.5; duration: 160; easing.type: Easing.InOutSine }
                }

                SequentialAnimation {
                    running: root.isClosing

                    NumberAnimation { target: box; property: "scale"; to: 1.65; duration: 100; easing.type: Easing.OutCubic }
                    NumberAnimation { target: box; property: "scale"; to: 0; duration: 250; easing.type: Easing.InCubic }
                }
            }

            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: parent.height - 10
                spacing: 8
                visible: amount.text !== ""
                opacity: chest.isLeft ? 1 : 0

                Behavior on opacity { NumberAnimation { duration: 200 } }

                Picture {
                    width: 60
                    height: 60
                    name: "ui/coin"
                }

                PlainText {
                    id: amount

                    height: 60
                    text: root.amounts[index] ?? ""
                    size: Theme.headText
                    outline: "#c0000000"
                }
            }

            TapHandler {
                enabled: root.areChestsOn
                onTapped: root.Choose(index)
            }
        }
    }

    Row {
        id: prize

        anchors.horizontalCenter: parent.horizontalCenter
        y: centre.y + 260
        spacing: 16
        visible: root.rewardText !== ""
        scale: visible && !root.isClosing ? 1 : 0

        Behavior on scale { NumberAnimation { duration: 250; easing.type: Easing.OutBack } }

        Picture {
            width: 130
            height: 130
            name: "ui/coin"
        }

        PlainText {
            height: 130
            text: root.rewardText
            isTitle: true
            size: 120
            color: "#ffe9b0"
            outline: "#5a2f14"
        }
    }
}
