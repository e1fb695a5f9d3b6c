import QtQuick
import Norvane

// The cup, what it brings, and the game that is played for it.
Item {
    id: root

    property TournamentLooks looks
    property bool hasEnded: false  // then there is nothing to win any more

    implicitWidth: 560
    implicitHeight: 190

    Picture {
        width: 180
        height: 180
        name: "icons/trophy"
    }

    Picture {
        x: 196
        y: 18
        width: 92
        height: 92
        visible: root.looks.isPrizeMoney && !root.hasEnded
        name: "ui/coins"
    }

    PlainText {
        x: root.looks.isPrizeMoney ? 298 : 200
        y: 16
        width: root.width - x
        height: 96
        visible: !root.hasEnded
        text: root.looks.prize
        isTitle: true
        size: 66
        color: "#ffe9b0"
        outline: "#c0140a04"
        horizontalAlignment: Text.AlignLeft
    }

    Row {
        x: 200
        y: root.hasEnded ? 70 : 118
        spacing: 14

        GameText {
            height: 48
            key: root.looks.gameMode
            size: 36
            outline: "#a0140a04"
        }

        PlainText {
            height: 48
            text: "·"
            size: 36
        }

        GameText {
            height: 48
            key: root.looks.playerCount
            size: 36
            outline: "#a0140a04"
        }
    }
}
