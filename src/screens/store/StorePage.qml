import QtQuick
import Norvane

// What a tab scrolls. It ends above the player's stamp card.
ScrollArea {
    id: root

    property bool hasStampCard: false
    default property alias page: column.data

    function scrollTo(y) {
        const range = contentHeight - height
        if (range <= 0)
            return
        scrolling.to = Math.max(0, 1 - y / range)
        scrolling.restart()
    }

    horizontal: false

    Column {
        id: column

        x: 36
        width: root.width - 72
        topPadding: 30
        bottomPadding: root.hasStampCard ? 430 : 60
        spacing: 36
    }

    NumberAnimation {
        id: scrolling

        target: root
        property: "verticalNormalizedPosition"
        duration: 1000
    }
}
