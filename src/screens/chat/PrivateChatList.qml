import QtQuick
import Norvane

// The private side of the chats.
PrivateChatListView {
    id: root

    scroller: list

    ListArea {
        id: list

        x: Theme.margin
        width: parent.width - 2 * x
        height: parent.height
        model: root.conversations
        section.property: "section"
        section.delegate: GameText {
            width: list.width
            height: 80
            key: section === "admin" ? "PRIVATE_CHAT/ADMIN_CHAT"
               : section === "pinned" ? "PRIVATE_CHAT/PINNED_CHAT" : "PRIVATE_CHAT/CHATS"
            isTitle: true
            size: Theme.headText
            color: Theme.brass
        }
        footer: Item { height: Theme.gap }
        delegate: PrivateChatListTile {
            width: list.width
            conversationId: model.conversationId
            otherUserId: model.otherUserId
            userId: model.other.userId
            username: model.other.username
            picture: model.other.avatar
            level: model.other.level
            isOnline: model.other.isOnline
            vipExpireAt: model.other.vipExpireAt
            isAdmin: model.isAdmin
            isPinned: model.isPinned
            isWaitingPinResponse: model.isWaitingPinResponse
            unread: model.unread
            lastMessage: model.lastMessage
            lastMessageAt: model.lastMessageAt
        }
    }

    Column {
        anchors.centerIn: parent
        width: parent.width - 4 * Theme.margin
        spacing: 2 * Theme.gap
        visible: root.isEmpty

        Picture {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 240
            height: 240
            name: "icons/chat"
        }

        GameText {
            width: parent.width
            key: "PRIVATE_CHAT/NO_CHATS"
            wraps: true
            size: Theme.headText
        }

        WoodButton {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 560
            label: "PRIVATE_CHAT/CHAT_TO_SOCIAL"
            onClicked: root.StartChatting()
        }
    }

    WaitingDomino { isWaiting: root.isLoading }

    WaitingDomino {
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Theme.gap
        width: 100
        height: 100
        isWaiting: root.isLoadingMore
    }
}
