import QtQuick
import Norvane

// The picture of a scroll, as far unrolled as it is told. What stands in it goes on its parchment. It is painted while
// it opens: until then nobody sees it.
Item {
    id: root

    default property alias content: sheet.data
    property real openness: 1
    property real contentOpacity: 1
    property real contentHeight: 400
    property real neededHeight: contentHeight  // while it grows, more than it has
    property real padding: 190

    readonly property real fullHeight: contentHeight + padding

    width: 960
    height: fullHeight * openness

    MouseArea {
        anchors.fill: parent
    }

    Item {
        anchors.fill: parent
        clip: root.openness < 1 || root.neededHeight > root.contentHeight

        Art {
            y: (root.height - height) / 2
            width: parent.width
            height: root.fullHeight
            kind: "sheet"
            asynchronous: root.openness < 1
        }

        Item {
            id: sheet

            x: 80
            y: (root.height - root.contentHeight) / 2
            width: parent.width - 160
            height: root.contentHeight
            opacity: root.contentOpacity
        }
    }

    Art {
        x: -50
        y: -65
        width: parent.width + 100
        height: 130
        kind: "roll"
        asynchronous: root.openness < 1
    }

    Art {
        x: -50
        y: parent.height - 65
        width: parent.width + 100
        height: 130
        kind: "roll"
        asynchronous: root.openness < 1
    }
}
