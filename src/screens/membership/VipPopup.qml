import QtQuick
import Norvane

VipPopupView {
    id: root

    avatar: portrait
    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2 }

    PopupGround {}

    LightAnimation {
        x: (parent.width - width) / 2
        y: board.y + 170 - height / 2
        width: 1500
        height: 1500
        opacity: root.isWelcome ? 1 : 0.5
    }

    PopupBoard {
        id: board

        y: (parent.height - height * scale) / 2 + 60
        width: 980
        height: list.y + list.height + 190
        scale: Math.min(1, (root.height - 200) / height)
        transformOrigin: Item.Top
        onClosed: root.Exit()

        PlayerAvatar {
            id: portrait

            anchors.horizontalCenter: parent.horizontalCenter
            y: -130
            width: 260
            hasName: false
            hasLevel: false
            hasStatus: false
            isTappable: false
        }

        VipLogo {
            x: portrait.x + 190
            y: portrait.y - 30
            width: 110
            height: 110
        }

        ShapedTitle {
            x: 60
            y: 150
            width: parent.width - 120
            height: 120
            label: root.isWelcome ? "VIP_POPUP/JOINED_VIP" : root.isVip ? "VIP_POPUP/EXTEND_VIP" : "VIP_POPUP/JOIN_VIP"
        }

        Art {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 280
            width: length.width + 100
            height: 84
            visible: root.offerDays > 0
            kind: "plate"

            GameText {
                id: length

                x: 50
                width: Math.min(implicitWidth, 700)
                height: parent.height - 4
                key: "VIP_POPUP/VIP_LENGTH"
                values: [root.offerDays]
                color: "#ffe9b0"
            }
        }

        Column {
            id: list

            x: 50
            y: 390
            width: parent.width - 100
            spacing: 14

            Repeater {
                model: [["AD_FREE_SAILING", "icons/film"], ["UNLOCK_GALLERY_VIEW", "icons/camera"],
                        ["UNIQUE_BORDER", "ui/avatar-frame-vip"], ["VIP_EMOJIS", "emojis/vip_king"],
                        ["UNLOCK_FULL_CHAT", "icons/chat"]]

                VipBenefit {
                    width: list.width
                    name: modelData[0]
                    picture: modelData[1]
                    isTicked: index < root.tickedBenefits
                }
            }
        }

        WoodButton {
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - height - 36
            width: 460
            label: "BUTTON/CONTINUE"
            onClicked: root.Continue()
        }
    }
}
