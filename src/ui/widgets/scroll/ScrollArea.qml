import QtQuick
import Norvane

// Shows a part of what stands in it; the rest comes into view by drag and wheel.
ScrollRectEx {
    id: root

    default property alias content: holder.data

    clip: true
    contentWidth: horizontal ? holder.childrenRect.width : width
    contentHeight: holder.childrenRect.height

    Item {
        id: holder

        x: -root.offset.x
        y: -root.offset.y
        width: root.width
        height: root.height
    }

    Rectangle {
        readonly property real share: root.height / Math.max(1, root.contentHeight)

        visible: root.vertical && share < 1
        x: root.width - 14
        y: (1 - root.verticalNormalizedPosition) * (root.height - height)
        width: 10
        height: Math.max(60, root.height * share)
        radius: 5
        color: Theme.fadedInk
        opacity: 0.5
    }
}
