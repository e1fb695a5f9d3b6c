import QtQuick
import Norvane

MatchSummaryView {
    id: root

    readonly property real margin: height < 1600 ? 40 : 70
    // Where both buttons would not leave the mission its room, they stand side by side.
    readonly property bool isLow: hasRematch && height < 1872
    readonly property real buttonWidth: isLow ? 480 : 640

    // The others, over the shade of the match's end.
    Repeater {
        model: root.avatars

        SeatAvatar {
            avatar: modelData
        }
    }

    MatchRewards {
        id: rewards

        // For all that is yet to come up here, above the buttons that are.
        readonly property real room: root.height - y - root.margin - Theme.gap
                                     - (root.isLow ? 150 : root.hasRematch ? 300 : 130)

        anchors.horizontalCenter: parent.horizontalCenter
        y: Math.max(root.height * 0.42, 660)
        transformOrigin: Item.Top
        scale: Math.min(1, room / (fullHeight + mission.height + spacing))
        gains: root

        ChallengeBoard {
            id: mission

            anchors.horizontalCenter: parent.horizontalCenter
            profileWidget: rewards.card
        }
    }

    Grid {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height - height - root.margin
        columns: root.isLow ? 2 : 1
        spacing: Theme.gap
        verticalItemAlignment: Grid.AlignVCenter

        Appearing {
            width: root.buttonWidth
            height: 150
            isHere: root.areButtonsShown && root.hasRematch

            WoodButton {
                anchors.fill: parent
                isOn: root.canRematch
                onClicked: root.OnRematchButtonClick()

                Row {
                    anchors.centerIn: parent
                    anchors.verticalCenterOffset: parent.isPressed ? 4 : -6
                    scale: Math.min(1, (parent.width - 60) / width)
                    spacing: 20
                    opacity: root.canRematch ? 1 : 0.6

                    GameText {
                        height: 80
                        key: "BUTTON/REMATCH"
                        isTitle: true
                        size: Theme.headText
                        outline: "#80000000"
                    }

                    Picture {
                        width: 70
                        height: 70
                        name: "ui/coin"
                    }

                    PlainText {
                        height: 80
                        text: root.rematchPrice
                        isTitle: true
                        size: Theme.headText
                        color: root.isRematchTooDear ? "#ff6a55" : Theme.chalk
                        outline: "#80000000"
                    }
                }
            }
        }

        Appearing {
            width: root.buttonWidth
            height: 130
            isHere: root.areButtonsShown

            WoodButton {
                anchors.fill: parent
                color: "yellow"
                isOn: root.canContinue
                label: root.isTournament || root.autoLeaveTimer === "" ? "BUTTON/CONTINUE" : "DOMINO/CONTINUE_BUTTON"
                labelValues: root.autoLeaveTimer === "" ? [] : [root.autoLeaveTimer]
                onClicked: root.OnContinueButtonClick()
            }
        }
    }
}
