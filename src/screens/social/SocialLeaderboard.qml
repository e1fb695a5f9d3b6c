import QtQuick
import Norvane

SocialLeaderboardView {
    id: root

    description: words
    board: list

    GameText {
        id: words

        x: Theme.margin
        width: parent.width - 2 * x
        height: 70
        color: Theme.parchment
    }

    LeaderboardList {
        id: list

        y: words.height + Theme.gap
        width: parent.width
        height: parent.height - y
    }

    NobodyRanked {
        anchors.horizontalCenter: parent.horizontalCenter
        y: list.y + 60
        isShown: list.isEmpty
    }
}
