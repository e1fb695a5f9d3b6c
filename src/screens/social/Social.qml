import QtQuick
import Norvane

SocialView {
    id: root

    tabSelector: tabs

    TabStrip {
        id: tabs

        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.gap
        width: parent.width - 2 * Theme.margin
        tabs: ["SOCIAL/FRIENDS", "SOCIAL/PLAYERS", "SOCIAL/MOST_FAMOUS"]
    }

    Item {
        y: tabs.y + tabs.height + Theme.gap
        width: parent.width
        height: parent.height - y

        TabPage {
            isSelected: tabs.selectedTab === SocialView.Friends
            sourceComponent: SocialFriends {
                onAddFriendClicked: root.NavigateToPlayersTab()
            }
        }

        TabPage {
            isSelected: tabs.selectedTab === SocialView.Players
            sourceComponent: SocialPlayers {}
        }

        TabPage {
            isSelected: tabs.selectedTab === SocialView.MostFamous
            sourceComponent: SocialLeaderboard {}
        }
    }
}
