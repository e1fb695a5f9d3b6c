import QtQuick
import Norvane

// The player's card, and below it what he has won: both are counted on it.
Column {
    id: root

    property RewardsView gains
    readonly property alias card: card
    readonly property real fullHeight: card.height + 220 + 2 * spacing

    width: 860
    spacing: Theme.gap

    Appearing {
        anchors.horizontalCenter: parent.horizontalCenter
        width: card.width
        height: card.height
        isHere: root.gains.isProfileShown

        ProfileWidget {
            id: card

            purse.objectName: "purse"
            experience.objectName: "experience"
        }
    }

    Appearing {
        width: parent.width
        height: 70
        isHere: root.gains.isRewardsTextShown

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
            amount: root.gains.coinsReward
            isHere: root.gains.isCoinsRewardShown
            isCollected: root.gains.areCoinsCollected
            visible: root.gains.coinsReward !== ""
        }

        RewardBox {
            objectName: "xpReward"
            icon: root.gains.isXpBoosted ? "ui/xp-booster" : "ui/xp-star"
            amount: root.gains.xpReward
            amountColor: root.gains.isXpBoosted ? "#ff9df2" : Theme.chalk
            isHere: root.gains.isXpRewardShown
            isCollected: root.gains.isXpCollected
            visible: root.gains.xpReward !== ""
        }
    }
}
