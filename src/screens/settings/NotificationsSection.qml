import QtQuick
import Norvane

NotificationsSectionView {
    id: root

    width: parent.width
    height: column.height
    likesToggle: likes.toggle
    friendRequestsToggle: friendRequests.toggle
    privateChatToggle: privateChat.toggle
    duelPushNotificationToggle: duelPush.toggle
    duelTopBarNotificationToggle: duelTopBar.toggle
    bonusesToggle: bonuses.toggle
    dailyChallengesToggle: challenges.toggle

    Column {
        id: column

        width: parent.width
        spacing: 10

        SettingsSwitch {
            id: bonuses

            label: "MAIN_SETTINGS/BONUSES_LABLE"
            info: "MAIN_SETTINGS/BONUSES_INFO"
        }

        SettingsSwitch {
            id: challenges

            label: "MAIN_SETTINGS/MISSIONS_LABEL"
            info: "MAIN_SETTINGS/MISSIONS_INFO"
        }

        SettingsSwitch {
            id: friendRequests

            label: "MAIN_SETTINGS/FRIEND_REQUEST_LABEL"
            info: "MAIN_SETTINGS/FRIEND_REQUEST_INFO"
        }

        SettingsSwitch {
            id: likes

            label: "MAIN_SETTINGS/LIKE_LABEL"
            info: "MAIN_SETTINGS/LIKE_INFO"
        }

        SettingsSwitch {
            id: privateChat

            label: "MAIN_SETTINGS/PRIVATE_MESSAGES_LABEL"
            info: "MAIN_SETTINGS/PRIVATE_MESSAGES_INFO"
        }

        SettingsSwitch {
            id: duelTopBar

            visible: root.isDuelEnabled
            label: "MAIN_SETTINGS/DUEL_INGAME_NOTIFICATION"
            info: "MAIN_SETTINGS/DUEL_TOP_BAR_NOTIFICATION_INFO"
        }

        SettingsSwitch {
            id: duelPush

            visible: root.isDuelEnabled
            label: "MAIN_SETTINGS/DUEL_OFFLINE_NOTIFICATION"
            info: "MAIN_SETTINGS/DUEL_PUSH_NOTIFICATION_INFO"
        }
    }
}
