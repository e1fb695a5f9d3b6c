import QtQuick
import Norvane

AchievementsView {
    id: root

    component Kind: Achievement {
        width: root.areMine ? root.width : (root.width - Theme.gap) / 2
        height: root.areMine ? (root.height - 36) / 4 : (root.height - Theme.gap) / 2
    }

    Grid {
        anchors.centerIn: parent
        columns: root.areMine ? 1 : 2
        rowSpacing: root.areMine ? 12 : Theme.gap
        columnSpacing: Theme.gap

        Kind {
            challengeId: "sendGifts"
            icon: "icons/gift"
            title: "PROFILE/TOTAL_GIFTS_SENT"
            goalText: "PROFILE/TOTAL_GIFTS_SENT_ARGS"
        }

        Kind {
            challengeId: "winGameAllFives"
            icon: "icons/trophy"
            title: "PROFILE/ALL_FIVES_GAMES_WON"
            goalText: "PROFILE/ALL_FIVES_GAMES_WON_ARGS"
        }

        Kind {
            challengeId: "winGameDraw"
            icon: "icons/trophy"
            title: "PROFILE/DRAW_GAMES_WON"
            goalText: "PROFILE/DRAW_GAMES_WON_ARGS"
        }

        Kind {
            challengeId: "winGameBlock"
            icon: "icons/trophy"
            title: "PROFILE/BLOCK_GAMES_WON"
            goalText: "PROFILE/BLOCK_GAMES_WON_ARGS"
        }
    }
}
