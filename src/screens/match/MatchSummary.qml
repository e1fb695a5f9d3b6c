import QtQuick
import Norvane

MatchSummaryView {
    id: root

    // The others, over the shade of the match's end.
    Repeater {
        model: root.avatars

        SeatAvatar {
            avatar: modelData
        }
    }

    MatchRewards {
        id: rewards

        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.42
        gains: root

        ChallengeBoard {
            anchors.horizontalCenter: parent.horizontalCenter
            profileWidget: rewards.card
        }
    }

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height - height - 70
        spacing: Theme.gap

        Appearing {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 640
            height: 150
            isHere: root.areButtonsShown && root.hasRematch

            WoodButton {
                anchors.fill: parent
                isOn: root.canRematch
                onClicked: root.OnRematchButtonClick()

                Row {
                    anchors.centerIn: parent
                    anchors.verticalCenterOffset: parent.isPressed ? 4 : -6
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
            anchors.horizontalCenter: parent.horizontalCenter
            width: 640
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
