import QtQuick
import Norvane

SocialProgressiveBonusView {
    id: root

    readonly property int readyCoin: coins.findIndex(coin => coin.state === "ready")

    implicitHeight: 570
    visible: !isLoaded || coins.length > 0
    timer: board.timer

    BonusPanel {
        id: board

        anchors.fill: parent
        title: "FREE_COINS/SOCIAL_PROGRESSIVE/TITLE"
        description: "FREE_COINS/SOCIAL_PROGRESSIVE/DESCRIPTION"

        Art {
            x: 60
            y: 84
            width: parent.width - 120
            height: 24
            kind: "rope"
            visible: root.isLoaded
        }

        Repeater {
            id: trail

            model: root.coins.length  // each coin stays when its state changes: what is won flies from it

            TrailCoin {
                id: piece

                readonly property real step: (board.width - 60) / Math.max(1, root.coins.length)

                x: step * (index + 0.5) - width / 2
                y: 96 - 75
                width: Math.min(200, step - 6)
                coin: root.coins[index] ?? {}
                hasAdvert: root.hasAdvert
                isOn: coin.state === "ready" && !root.isBusy
                onClicked: root.Claim(piece)
            }
        }

        WoodButton {
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - height
            width: 520
            visible: root.buttonState === "claim"
            isOn: !root.isBusy
            text: collect.text + " " + root.rewardAmount
            onClicked: root.Claim(trail.itemAt(root.readyCoin))

            LocalizedTMP {
                id: collect

                key: "BUTTON/COLLECT"
            }
        }

        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - height
            width: 560
            height: 110
            visible: root.isLoaded && root.buttonState !== "claim"

            Art {
                anchors.fill: parent
                kind: "plate"
            }

            Row {
                anchors.centerIn: parent
                spacing: 18

                Picture {
                    width: 64
                    height: 64
                    name: root.buttonState === "done" ? "icons/check" : "icons/clock"
                }

                GameText {
                    height: 64
                    key: root.buttonState === "done" ? "DAILY_BONUS/COME_BACK_LATER" : "FREE_COINS/SOCIAL_PROGRESSIVE/BUTTON_COOLDOWN"
                    values: root.buttonState === "done" ? [] : [root.timeLeft]
                    width: Math.min(implicitWidth, 420)
                    size: Theme.bodyText
                }
            }
        }

        WaitingRing {
            anchors.centerIn: parent
            visible: !root.isLoaded
        }
    }
}
