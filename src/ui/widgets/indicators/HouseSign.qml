import QtQuick
import Norvane

// The house's name on its board, in the writing of the player's language. It hangs from the upper edge of the screen.
Item {
    id: root

    property bool isArabic

    Repeater {
        model: 2

        Art {
            x: 150 + index * (root.width - 330)
            y: -root.y
            width: 30
            height: root.y + 40
            kind: "rope/upright"
        }
    }

    Art {
        anchors.fill: parent
        kind: "panel"
    }

    Art {
        readonly property real size: Math.round(parent.height * (root.isArabic ? 0.36 : 0.5))

        x: 70
        width: parent.width - 140
        height: parent.height - 10
        kind: "letters/" + size + "/" + (root.isArabic ? "دومينو" : "Dominoes")
    }
}
