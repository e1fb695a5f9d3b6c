import QtQuick
import Norvane

TutorialPickerView {
    id: root

    clip: true

    Picture {
        x: (root.width - width) / 2
        y: (root.height - height) / 2
        width: height * 1620 / 2340
        height: Math.max(2340, root.height)
        name: "scenes/lobby"
    }

    Rectangle {
        anchors.fill: parent
        color: "#98140a04"
    }

    GameText {
        x: Theme.margin
        y: 36
        width: parent.width - 2 * x
        height: 100
        key: "TUTORIAL_PICKER/TITLE"
        isTitle: true
        size: Theme.titleText
        color: Theme.brass
        outline: "#c0000000"
    }

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 138
        height: 64
        spacing: 14

        Picture {
            width: 60
            height: 60
            name: "ui/coin"
        }

        PlainText {
            height: 60
            text: root.amount
            isTitle: true
            size: Theme.bodyText
            outline: "#80000000"
        }
    }

    ScrollArea {
        id: scroll

        x: 40
        y: 220
        width: parent.width - 80
        height: skip.y - y - 16

        Column {
            width: scroll.width
            spacing: 20

            Item {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 720
                height: 130
                visible: root.hasReward

                Picture {
                    x: 44
                    y: 5
                    width: 120
                    height: 120
                    name: "ui/coins"
                }

                GameText {
                    x: 180
                    width: parent.width - 220
                    height: parent.height
                    key: "TUTORIAL_PICKER/PLAY_AND_WIN"
                    isTitle: true
                    size: Theme.headText
                    color: "#ffd978"
                }
            }

            TutorialCard {
                width: parent.width
                mode: "DRAW"
                tiles: [
                    { id: "", x: -0.75, y: 1, angle: -14 },
                    { id: "", x: 0.75, y: 1, angle: 14 },
                    { id: "", x: 0, y: 0.85, angle: 0 },
                    { id: "64", x: 0.1, y: -1.2, angle: 8 }
                ]
                isOn: root.canChoose
                onChosen: root.OnChosenTutorial("draw")
            }

            TutorialCard {
                width: parent.width
                mode: "BLOCK"
                tiles: [
                    { id: "53", x: 0, y: -1.55, angle: 180 },
                    { id: "33", x: 0, y: 0, angle: 90 },
                    { id: "31", x: 0, y: 1.55, angle: 180 }
                ]
                tileWidth: 66
                isOn: root.canChoose
                onChosen: root.OnChosenTutorial("block")
            }

            TutorialCard {
                width: parent.width
                mode: "ALL_FIVES"
                tiles: [
                    { id: "55", x: 0, y: 0, angle: 0 },
                    { id: "53", x: -1.55, y: 0, angle: -90 },
                    { id: "52", x: 1.55, y: 0, angle: 90 },
                    { id: "50", x: 0, y: -2.05, angle: 0 },
                    { id: "54", x: 0, y: 2.05, angle: 180 }
                ]
                tileWidth: 50
                isOn: root.canChoose
                onChosen: root.OnChosenTutorial("all_fives")
            }
        }
    }

    WoodButton {
        id: skip

        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - height - 24
        width: 620
        height: 110
        color: "red"
        label: "TUTORIAL_PICKER/SKIP_TUTORIAL_PICKER"
        onClicked: root.OnSkipButtonClicked()
    }
}
