import QtQuick
import Norvane

// The time until a tournament begins or ends.
TournamentStatus {
    id: root

    implicitWidth: 440
    implicitHeight: 80
    visible: phase !== ""
    words: time

    Rectangle {
        anchors.fill: parent
        radius: height / 2
        color: root.phase === "running" ? "#d02e7a2a" : root.phase === "upcoming" ? "#d02e5f86" : "#c0402a1a"
        border.width: 4
        border.color: Theme.brass
    }

    Picture {
        x: 14
        y: (parent.height - height) / 2
        width: 54
        height: 54
        name: "icons/clock"
    }

    GameText {
        id: time

        x: 76
        width: parent.width - x - 24
        height: parent.height
        size: 36
    }
}
