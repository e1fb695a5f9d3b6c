import QtQuick
import Norvane

AchievementsView {
    id: root

    readonly property var kinds: [
        { id: "sendGifts", icon: "icons/gift", title: "PROFILE/TOTAL_GIFTS_SENT", goal: "PROFILE/TOTAL_GIFTS_SENT_ARGS" },
        { id: "winGameAllFives", icon: "icons/trophy", title: "PROFILE/ALL_FIVES_GAMES_WON", goal: "PROFILE/ALL_FIVES_GAMES_WON_ARGS" },
        { id: "winGameDraw", icon: "icons/trophy", title: "PROFILE/DRAW_GAMES_WON", goal: "PROFILE/DRAW_GAMES_WON_ARGS" },
        { id: "winGameBlock", icon: "icons/trophy", title: "PROFILE/BLOCK_GAMES_WON", goal: "PROFILE/BLOCK_GAMES_WON_ARGS" }
    ]

    Grid {
        anchors.centerIn: parent
        columns: root.areMine ? 1 : 2
        rowSpacing: root.areMine ? 12 : Theme.gap
        columnSpacing: Theme.gap

        Repeater {
            model: root.kinds

            Achievement {
                width: root.areMine ? root.width : (root.width - Theme.gap) / 2
                height: root.areMine ? (root.height - 36) / 4 : (root.height - Theme.gap) / 2
                challengeId: modelData.id
                icon: modelData.icon
                title: modelData.title
                goalText: modelData.goal
            }
        }
    }
}
