import QtQuick
import Norvane

ChatsView {
    id: root

    tabSelector: tabs
    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2 }

    Art {
        anchors.fill: parent
        kind: "room/lobby"
    }

    MouseArea {
        anchors.fill: parent
    }

    Item {
        id: head

        width: parent.width
        height: 160

        Art {
            anchors.fill: parent
            kind: "plate"
        }

        TabStrip {
            id: tabs

            x: Theme.gap
            anchors.verticalCenter: parent.verticalCenter
            width: exit.x - x - Theme.gap
            visible: root.isGlobalChatEnabled
            tabs: ["GLOBAL_CHAT/GLOBAL", "PRIVATE_CHAT/PRIVATE"]
        }

        CountBadge {
            x: tabs.x + tabs.width / 2 - width - 14
            y: tabs.y - 14
            visible: root.isGlobalChatEnabled && message !== ""
            message: root.unreadGlobalConversations > 0 ? root.unreadGlobalConversations : ""
        }

        CountBadge {
            x: tabs.x + tabs.width - width - 14
            y: tabs.y - 14
            message: root.unreadPrivateConversations > 0 ? root.unreadPrivateConversations : ""
        }

        GameText {
            x: Theme.margin
            width: tabs.width
            height: parent.height
            visible: !root.isGlobalChatEnabled
            key: "PRIVATE_CHAT/HEADER"
            isTitle: true
            size: Theme.titleText
        }

        IconButton {
            id: exit

            anchors.right: parent.right
            anchors.rightMargin: Theme.gap
            anchors.verticalCenter: parent.verticalCenter
            color: "red"
            icon: "close"
            onClicked: root.Exit()
        }
    }

    Item {
        anchors.top: head.bottom
        anchors.topMargin: Theme.gap
        anchors.bottom: parent.bottom
        width: parent.width

        TabPage {
            isSelected: root.selectedView === ChatsView.Global
            sourceComponent: GlobalChatList {}
        }

        TabPage {
            isSelected: root.selectedView === ChatsView.Private
            sourceComponent: PrivateChatList {}
        }
    }
}
