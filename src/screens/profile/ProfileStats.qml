import QtQuick
import Norvane

ProfileStatsView {
    id: root

    gamesPlayedAmount: played.amount
    currentWinStreakAmount: streak.amount
    bestWinStreakAmount: best.amount
    winPercentage: percentage

    component Figure: Item {
        property alias label: words.key
        property alias amount: number

        height: 130

        GameText {
            id: number

            width: parent.width
            height: 76
            isTitle: true
            size: Theme.titleText
            color: "#ffe9b0"
        }

        GameText {
            id: words

            y: 74
            width: parent.width
            height: 50
            size: Theme.smallText
            color: Theme.parchment
        }
    }

    Row {
        id: modes

        width: parent.width
        spacing: 14

        Repeater {
            model: [{ mode: "block", label: "BLOCK" }, { mode: "draw", label: "DRAW" },
                { mode: "all_fives", label: "ALL_FIVES" }]

            ButtonExt {
                id: choice

                readonly property bool isChosen: root.mode === modelData.mode

                width: (modes.width - 2 * modes.spacing) / 3
                height: 96
                audioClip: "none"
                onClicked: root.ChooseMode(modelData.mode)

                Art {
                    anchors.fill: parent
                    kind: choice.isChosen ? "button/yellow/normal" : "plate"
                }

                GameText {
                    x: 16
                    y: choice.isChosen ? 4 : 0
                    width: parent.width - 32
                    height: parent.height - (choice.isChosen ? 22 : 0)
                    key: modelData.label
                    isTitle: true
                    color: choice.isChosen ? Theme.chalk : "#c0a795"
                    outline: choice.isChosen ? "#80000000" : "transparent"
                }
            }
        }
    }

    Row {
        y: 126
        width: parent.width

        Figure {
            id: played

            width: parent.width / 3
            label: "PROFILE/GAMES_PLAYED"
        }

        Figure {
            id: streak

            width: parent.width / 3
            label: "PROFILE/CURRENT_WIN_STREAK"
        }

        Figure {
            id: best

            width: parent.width / 3
            label: "PROFILE/BEST_WIN_STREAK"
        }
    }

    Item {
        y: 286
        width: parent.width
        height: 120

        GameText {
            width: parent.width / 3
            height: 46
            key: "PROFILE/WINS"
            align: Text.AlignLeft
            size: Theme.smallText
            color: "#b9e08c"
        }

        GameText {
            id: percentage

            x: parent.width / 3
            width: parent.width / 3
            height: 46
            size: Theme.bodyText
        }

        GameText {
            x: parent.width * 2 / 3
            width: parent.width / 3
            height: 46
            key: "PROFILE/LOSSES"
            align: Text.AlignRight
            size: Theme.smallText
            color: "#f0a08a"
        }

        Item {
            y: 56
            width: parent.width
            height: 44

            Art {
                anchors.fill: parent
                kind: "groove"
            }

            Rectangle {
                anchors.fill: parent
                anchors.margins: 8
                radius: height / 2
                color: Theme.danger
                opacity: root.hasData ? 1 : 0

                Behavior on opacity { NumberAnimation { duration: 200 } }

                Rectangle {
                    width: Math.max(root.winRatio > 0 ? height : 0, parent.width * root.winRatio)
                    height: parent.height
                    radius: height / 2
                    color: Theme.good

                    Behavior on width { NumberAnimation { duration: 200; easing.type: Easing.OutQuad } }
                }
            }
        }
    }
}
