import QtQuick
import Norvane

// A player's games and his achievements, one behind the other.
Item {
    id: root

    property bool hasAchievements: false
    property int unclaimed: 0
    property bool isHeadDark: false  // as dark as what lies under the hint to the duel
    property alias tabs: strip
    property alias stats: statsPage
    property alias achievements: achievementsPage

    width: parent.width
    height: 620

    component Page: Item {
        property int tab
        readonly property bool isSelected: tab === strip.selectedTab

        y: 140
        width: root.width
        height: root.height - y
        enabled: isSelected
        opacity: isSelected ? 1 : 0
        visible: opacity > 0

        Behavior on opacity {
            NumberAnimation { duration: 500; easing.type: Easing.OutQuad }
        }
    }

    Item {
        id: head

        width: parent.width
        height: 110
        enabled: !root.isHeadDark
        opacity: root.isHeadDark ? 0.18 : 1

        Behavior on opacity { NumberAnimation { duration: head.opacity === 1 ? 300 : 100 } }

        GameText {
            anchors.fill: parent
            visible: !root.hasAchievements
            key: "PROFILE/PROFILE"
            isTitle: true
            size: Theme.titleText
            outline: "#a0000000"
        }

        TabStrip {
            id: strip

            anchors.fill: parent
            visible: root.hasAchievements
            tabs: ["PROFILE/PROFILE", "PROFILE/ACHIEVEMENTS"]

            CountBadge {
                x: parent.width - width + 10
                y: -14
                message: root.unclaimed > 0 ? root.unclaimed : ""
            }
        }
    }

    Page {
        tab: 0

        ProfileStats {
            id: statsPage

            y: 16
            width: parent.width
            height: parent.height - y
        }
    }

    Page {
        tab: 1

        Achievements {
            id: achievementsPage

            anchors.fill: parent
        }
    }
}
