import QtQuick
import Norvane

// The global side of the chats.
GlobalChatListView {
    id: root

    channelDropdownMenu: channels
    scroller: list
    addNewTopicButton: createAsVip

    ListArea {
        id: list

        x: Theme.margin
        anchors.top: channels.bottom
        anchors.topMargin: Theme.gap
        anchors.bottom: foot.top
        width: parent.width - 2 * x
        visible: !root.isLoading
        model: root.topics
        section.property: "isPinned"
        section.delegate: GameText {
            width: list.width
            height: 80
            key: section === "true" ? "GLOBAL_CHAT/PINNED_TOPICS" : "GLOBAL_CHAT/TOPICS"
            isTitle: true
            size: Theme.headText
            color: Theme.brass
        }
        delegate: GlobalChatTopicTile {
            width: list.width
            conversationId: model.conversationId
            userId: model.ownerId
            username: model.owner.username
            picture: model.owner.avatar
            level: model.owner.level
            isOnline: model.owner.isOnline
            vipExpireAt: model.owner.vipExpireAt
            isMine: model.isMine
            isFromHouse: model.isFromHouse
            text: model.text
            createdAt: model.createdAt
            likes: model.likes
            isLiked: model.isLiked
            messagesCount: model.messagesCount
            unread: model.unread
        }
    }

    GameText {
        anchors.centerIn: list
        width: parent.width - 4 * Theme.margin
        visible: root.isEmpty
        key: "GLOBAL_CHAT/NO_CHATS"
        wraps: true
        size: Theme.headText
        color: Theme.parchment
    }

    WaitingDomino {
        anchors.centerIn: list
        isWaiting: root.isLoading
    }

    Dropdown {
        id: channels

        anchors.horizontalCenter: parent.horizontalCenter
        width: 640
        enabled: !root.isLoading
        opacity: enabled ? 1 : 0.6
    }

    Item {
        id: foot

        anchors.bottom: parent.bottom
        width: parent.width
        height: root.mayCreate ? 170 : Theme.gap
        visible: root.mayCreate && !root.isLoading

        LevelButton {
            id: createAsVip

            anchors.centerIn: parent
            width: 640
            visible: root.needsVipToCreate
            label: "GLOBAL_CHAT/ADD_NEW_TOPIC"
        }

        WoodButton {
            anchors.centerIn: parent
            width: 640
            visible: !root.needsVipToCreate
            isOn: !root.lacksLevelToCreate
            label: root.lacksLevelToCreate ? "GAME_BOARD/LEVEL_UNLOCK" : "GLOBAL_CHAT/ADD_NEW_TOPIC"
            labelValues: root.lacksLevelToCreate ? [String(root.levelToCreate)] : []
            onClicked: root.NavigateToCreatingGlobalChat()

            Picture {
                x: 30
                y: (parent.height - height) / 2 - 8
                width: 76
                height: 76
                visible: root.lacksLevelToCreate
                name: "icons/lock"
            }
        }
    }
}
