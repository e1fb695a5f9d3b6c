import QtQuick
import Norvane

SocialView {
    id: root

    tabSelector: tabs

    // Each tab is made when it is looked at for the first time, and then stays.
    component Page: Loader {
        id: page

        property int tab
        readonly property bool isSelected: tab === tabs.selectedTab

        anchors.fill: parent
        active: false
        enabled: isSelected
        opacity: isSelected ? 1 : 0
        visible: opacity > 0

        onIsSelectedChanged: active = active || isSelected

        Behavior on opacity {
            NumberAnimation { duration: 500; easing.type: Easing.OutQuad }
        }
    }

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

        Page {
            tab: SocialView.Friends
            sourceComponent: SocialFriends {
                onAddFriendClicked: root.NavigateToPlayersTab()
            }
        }

        Page {
            tab: SocialView.Players
            sourceComponent: SocialPlayers {}
        }

        Page {
            tab: SocialView.MostFamous
            sourceComponent: SocialLeaderboard {}
        }
    }
}
