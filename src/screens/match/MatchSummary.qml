import QtQuick
import Norvane

MatchSummaryView {
    id: root

    readonly property real margin: height < 1600 ? 40 : 70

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
        readonly property real room: root.height - y - root.margin - (root.hasRematch ? 300 : 130) - Theme.gap

        anchors.horizontalCenter: parent.horizontalCenter
        y: Math.max(root.height * 0.42, 660)
        transformOrigin: Item.Top
        scale: Math.min(1, room / fullHeight)
        gains: root

        // On a short screen the buttons need its place.
        ChallengeBoard {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: scale > 0 && root.height > (root.hasRematch ? 1872 : 1600)
            profileWidget: rewards.card
        }
    }

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height - height - root.margin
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
