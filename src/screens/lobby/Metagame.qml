import QtQuick
import Norvane

MetagameView {
    id: root

    clip: true
    navigationBar: tabs
    chatsButton: chats

    // The room is broader than the screen, and turns with the home's boards.
    Picture {
        x: (root.width - width) / 2 + root.backgroundShift * (width - root.width)
        y: (root.height - height) / 2
        width: height * 1620 / 2340
        height: Math.max(2340, root.height)
        name: "scenes/lobby"
    }

    TopBar {
        id: head

        width: parent.width
        height: Theme.lobbyHead
        spaceAtEnd: corner.width + corner.anchors.rightMargin

        Row {
            id: corner

            anchors.right: parent.right
            anchors.rightMargin: 10
            height: parent.height

            ButtonExt {
                id: chats

                width: 104
                height: parent.height

                LobbyButtonLooks {
                    button: chats
                    label: "INBOX/CHATS"
                    icon: "icons/chat"
                    badge: root.unreadConversations > 0 ? root.unreadConversations : ""
                }
            }

            MainMenu {
                height: parent.height
            }
        }
    }

    NavigationBar {
        id: tabs

        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.lobbyFoot - Theme.tabRise
    }

    // On the other tabs its bubbles would cover what can be tapped there.
    TooltipNotificationManager {
        visible: tabs.toggles[2].isSelected
        inbox: head.inboxButton
        cashback: head.cashbackButton
        missions: tabs.toggles[1]
        chats: chats
        events: tabs.toggles[0]
    }
}
