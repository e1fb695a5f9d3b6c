import QtQuick
import Norvane

LeaderboardsView {
    id: root

    clip: true
    tabs: strip
    description: words
    board: list
    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.15 }

    TabStrip {
        id: strip

        x: 90
        y: 14
        width: parent.width - 180
        height: 110
        tabs: ["LEADERBOARDS/THIS_WEEK", "LEADERBOARDS/ALL_TIME"]
    }

    ShapedTitle {
        x: 90
        y: 130
        width: parent.width - 180
        height: 90
        label: "LEADERBOARDS/LEADERBOARDS"
    }

    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 224
        width: words.implicitWidth + 70
        height: 56
        radius: 28
        color: "#c0241208"
    }

    GameText {
        id: words

        x: 60
        y: 222
        width: parent.width - 120
        height: 56
        size: 34
    }

    LeaderboardList {
        id: list

        y: 290
        width: parent.width
        height: parent.height - y - 10
    }

    NobodyRanked {
        anchors.horizontalCenter: parent.horizontalCenter
        y: list.y + 60
        isShown: list.isEmpty
    }
}
