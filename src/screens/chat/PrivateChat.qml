import QtQuick
import Norvane

PrivateChatView {
    id: root

    messageCarouselView: messages
    inputView: input
    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2 }

    Art {
        anchors.fill: parent
        kind: "room/lobby"
    }

    MouseArea {
        anchors.fill: parent
    }

    PrivateChatMessageCarousel {
        id: messages

        anchors.top: bar.bottom
        anchors.bottom: foot.top
        width: parent.width
    }

    ChatTopBar {
        id: bar

        width: parent.width
        title: root.otherUserName
        onBackClicked: root.GoBack()
        onExitClicked: root.LeaveChats()

        CountBadge {
            message: root.unreadConversations
        }
    }

    Item {
        id: foot

        anchors.bottom: parent.bottom
        width: parent.width
        height: root.isLocked ? 250 : input.implicitHeight

        PrivateChatInput {
            id: input

            anchors.fill: parent
            visible: !root.isLocked
        }

        Art {
            anchors.fill: parent
            visible: root.isLocked
            kind: "plate"

            GameText {
                x: Theme.margin
                y: 14
                width: parent.width - 2 * x
                height: 84
                key: "PRIVATE_CHAT/CHAT_LOCKED"
                color: Theme.parchment
            }

            WoodButton {
                anchors.horizontalCenter: parent.horizontalCenter
                anchors.bottom: parent.bottom
                anchors.bottomMargin: 20
                width: 480
                color: "yellow"
                label: "PROFILE/BUY_VIP"
                onClicked: root.NavigateToVipPopup()
            }
        }
    }
}
