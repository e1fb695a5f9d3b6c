import QtQuick
import Norvane

// The cup, what it brings, and the game that is played for it.
Item {
    id: root

    property TournamentLooks looks

    implicitWidth: 560
    implicitHeight: 210

    Picture {
        id: cup

        width: 180
        height: 180
        y: 10
        name: "icons/trophy"
    }

    GameText {
        x: 200
        y: 6
        width: root.width - x
        height: 44
        key: "TOURNAMENTS/PRIZE"
        size: 34
        align: Text.AlignLeft
        outline: "#a0140a04"
    }

    Picture {
        id: coins

        x: 196
        y: 54
        width: 84
        height: 84
        visible: root.looks.isPrizeMoney
        name: "ui/coins"
    }

    PlainText {
        x: root.looks.isPrizeMoney ? 290 : 200
        y: 50
        width: root.width - x
        height: 92
        text: root.looks.prize
        isTitle: true
        size: 62
        color: "#ffe9b0"
        outline: "#c0140a04"
        horizontalAlignment: Text.AlignLeft
    }

    Row {
        x: 200
        y: 146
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
