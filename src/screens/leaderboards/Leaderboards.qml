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

    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 134
        width: words.implicitWidth + 70
        height: 56
        radius: 28
        color: "#c0241208"
    }

    GameText {
        id: words

        x: 60
        y: 132
        width: parent.width - 120
        height: 56
        size: 34
    }

    LeaderboardList {
        id: list

        y: 200
        width: parent.width
        height: parent.height - y - 10
    }

    Art {
        anchors.horizontalCenter: parent.horizontalCenter
        y: list.y + 60
        width: 860
        height: 520
        opacity: list.isEmpty ? 1 : 0
        visible: opacity > 0
        kind: "sheet"

        Behavior on opacity { NumberAnimation { duration: 500 } }

        Picture {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 80
            width: 200
            height: 200
            name: "icons/trophy"
        }

        GameText {
            x: 90
            y: 310
            width: parent.width - 180
            height: 130
            key: "LEADERBOARDS/EMPTY_LEADERBOARD"
            wraps: true
            size: Theme.headText
            color: Theme.ink
        }
    }
}
