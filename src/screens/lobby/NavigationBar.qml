import QtQuick
import Norvane

NavigationBarView {
    id: root

    toggles: [events, challenges, home, social, leaderboards]

    Art {
        x: -30
        width: parent.width + 60
        height: parent.height + 40
        kind: "panel"
    }

    Row {
        id: tabs

        readonly property real side: root.width / 5

        height: parent.height

        NavigationTab { id: events; width: tabs.side; height: parent.height; icon: "trophy"; label: "NAVIGATION_BAR/LEAGUES" }
        NavigationTab { id: challenges; width: tabs.side; height: parent.height; icon: "missions"; label: "NAVIGATION_BAR/MISSIONS" }
        NavigationTab { id: home; width: tabs.side; height: parent.height; icon: "home"; label: "NAVIGATION_BAR/HOME" }
        NavigationTab { id: social; width: tabs.side; height: parent.height; icon: "friends"; label: "NAVIGATION_BAR/SOCIAL" }
        NavigationTab { id: leaderboards; width: tabs.side; height: parent.height; icon: "rankings"; label: "NAVIGATION_BAR/RANKINGS" }
    }
}
