import QtQuick
import Norvane

VipProductView {
    id: root

    property real barHeight: isVip ? 100 : 0

    visible: hasProduct
    implicitWidth: 1006
    implicitHeight: 300 + barHeight

    Behavior on barHeight { NumberAnimation { duration: 200 } }

    // What he has left of his own.
    Item {
        x: 60
        width: parent.width - 120
        height: 140
        visible: root.barHeight > 0
        opacity: root.barHeight / 100

        Art {
            anchors.fill: parent
            kind: "plate"
        }

        Row {
            id: left

            anchors.horizontalCenter: parent.horizontalCenter
            y: 14
            layoutDirection: days.isRightToLeft ? Qt.RightToLeft : Qt.LeftToRight
            spacing: 16

            Picture {
                width: 70
                height: 70
                name: "icons/clock"
            }

            PlainText {
                height: 70
                text: root.timeLeft
                isTitle: true
                size: Theme.bodyText
                color: "#ffe9b0"
            }
        }
    }

    ButtonExt {
        id: board

        y: root.barHeight
        width: parent.width
        height: 300
        onClicked: root.NavigateToVIPInfo()

        Art {
            anchors.fill: parent
            kind: "panel/b06a2a7a/306a2a7a"
        }

        LightAnimation {
            anchors.centerIn: logo
            width: 330
            height: 330
        }

        VipLogo {
            id: logo

            x: 50
            y: (parent.height - height) / 2
            width: 220
            height: 220
            scale: board.isPressed ? 0.95 : 1
        }

        GameText {
            id: days

            x: 300
            y: 36
            width: parent.width - x - 130
            height: 76
            key: "VIP_POPUP/VIP_LENGTH"
            values: [root.offerDays]
            isTitle: true
            size: Theme.headText
            color: "#ffe9b0"
            outline: "#80000000"
        }

        // What he gets, in pictures; a tap tells it in words.
        Row {
            x: 300
            y: 146
            spacing: 10

            Repeater {
                model: ["icons/film", "icons/camera", "ui/avatar-frame-vip", "emojis/vip_king", "icons/chat"]

                Picture {
                    width: 58
                    height: 58
                    name: modelData
                }
            }
        }

        Picture {
            x: parent.width - width - 44
            y: 40
            width: 64
            height: 64
            name: "icons/info"
        }

        ButtonExt {
            id: buy

            x: parent.width - width - 40
            y: parent.height - height - 34
            width: 310
            height: 120
            onClicked: root.Buy()

            PriceFace {
                anchors.fill: parent
                button: buy
                picture: root.isPaidWithChips ? "ui/coin" : ""
                amount: root.price
            }
        }
    }
}
