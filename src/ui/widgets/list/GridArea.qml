import QtQuick
import Norvane

// A grid of any length, as a `ListArea` is a list: only the cells on the screen exist, and each is used again.
ListScroller {
    id: root

    property alias model: view.model
    property alias delegate: view.delegate
    property alias cellHeight: view.cellHeight
    property int columns: 3

    // The last entry that can be seen, or is about to be, or could be if there were as many.
    readonly property int lastSeen: Math.ceil((view.contentY + view.height) / view.cellHeight + 2) * columns - 1

    clip: true
    list: view

    GridView {
        id: view

        anchors.fill: parent
        cellWidth: Math.floor(width / root.columns)
        currentIndex: -1
        interactive: false
        reuseItems: true
        cacheBuffer: 400
    }
}
