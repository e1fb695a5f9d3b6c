import QtQuick
import Norvane

SocialLeaderboardView {
    id: root

    description: words
    board: list

    TavernShade {
        id: head

        anchors.horizontalCenter: parent.horizontalCenter
        width: words.implicitWidth + 60
        height: 72

        GameText {
            id: words

            anchors.fill: parent
        }
    }

    LeaderboardList {
        id: list

        y: head.height + Theme.gap
        width: parent.width
        height: parent.height - y
    }

    NobodyRanked {
        anchors.horizontalCenter: parent.horizontalCenter
        y: list.y + 60
        isShown: list.isEmpty
    }
}
