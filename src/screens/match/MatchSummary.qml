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

    component Appearing: Item {
        property bool isHere: false

        scale: isHere ? 1 : 0
        visible: scale > 0

        Behavior on scale { NumberAnimation { duration: 220; easing.type: Easing.OutBack } }
    }

    component RewardBox: Appearing {
        id: box

        property string icon
        property string amount
        property bool isCollected: false
        property color amountColor: Theme.chalk

        width: 380
        height: 150

        Art {
            anchors.fill: parent
            kind: "plate"
        }

        // Once collected, the tick stands on the picture and leaves the number to be read.
        Row {
            anchors.centerIn: parent
            spacing: 20

            Item {
                width: 92
                height: 92

                Picture {
                    anchors.fill: parent
                    name: box.icon
                    opacity: box.isCollected ? 0.35 : 1

                    Behavior on opacity { NumberAnimation { duration: 200 } }
                }

                Picture {
                    anchors.fill: parent
                    name: "icons/check"
                    opacity: box.isCollected ? 1 : 0
                    visible: opacity > 0

                    Behavior on opacity { NumberAnimation { duration: 200 } }
                }
            }

            PlainText {
                height: 92
                text: "+" + box.amount
                color: box.amountColor
                isTitle: true
                size: Theme.headText
                opacity: box.isCollected ? 0.6 : 1

                Behavior on opacity { NumberAnimation { duration: 200 } }
            }
        }
    }

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.42
        width: 860
        spacing: Theme.gap

        Appearing {
            anchors.horizontalCenter: parent.horizontalCenter
            width: card.width
            height: card.height
            isHere: root.isProfileShown

            ProfileWidget {
                id: card

                purse.objectName: "purse"
                experience.objectName: "experience"
            }
        }

        Appearing {
            width: parent.width
            height: 70
            isHere: root.isRewardsTextShown

            GameText {
                anchors.fill: parent
                key: "DOMINO/REWARDS"
                isTitle: true
                size: Theme.headText
                color: Theme.brass
            }
        }

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            height: 150
            spacing: Theme.gap

            RewardBox {
                objectName: "coinsReward"
                icon: "ui/coins"
                amount: root.coinsReward
                isHere: root.isCoinsRewardShown
                isCollected: root.areCoinsCollected
                visible: root.coinsReward !== ""
            }

            RewardBox {
                objectName: "xpReward"
                icon: root.isXpBoosted ? "ui/xp-booster" : "ui/xp-star"
                amount: root.xpReward
                amountColor: root.isXpBoosted ? "#ff9df2" : Theme.chalk
                isHere: root.isXpRewardShown
                isCollected: root.isXpCollected
                visible: root.xpReward !== ""
            }
        }

        // On a short screen the buttons need its place.
        ChallengeBoard {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: scale > 0 && root.height > (root.hasRematch ? 1872 : 1600)
            profileWidget: card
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
