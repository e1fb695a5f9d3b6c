import QtQuick
import Norvane

// Stands where a ranking would, as long as nobody is on it.
Art {
    id: root

    property bool isShown: false

    width: 860
    height: 520
    opacity: root.isShown ? 1 : 0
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
