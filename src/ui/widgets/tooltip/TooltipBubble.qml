import QtQuick
import Norvane

Tooltip {
    id: root

    readonly property real arrowHeight: 34
    // Above the point, or below it where the screen ends.
    readonly property bool isBelow: position.y - arrowHeight - bubble.height < Theme.gap

    anchors.fill: parent

    MouseArea {
        anchors.fill: parent
        enabled: !root.isHiding
        onPressed: root.DisablerClicked()
    }

    Item {
        id: bubble

        // Near the screen's edges it reaches towards the middle.
        x: root.position.x - width * Math.max(0, Math.min(1, root.position.x / root.width))
        y: root.isBelow ? root.position.y + root.arrowHeight : root.position.y - root.arrowHeight - height
        width: column.width + 80
        height: column.height + 60

        transform: Scale {
            origin.x: root.position.x - bubble.x
            origin.y: root.isBelow ? -root.arrowHeight : bubble.height + root.arrowHeight
            xScale: root.bubbleScale
            yScale: root.bubbleScale
        }

        Rectangle {
            x: Math.max(30, Math.min(bubble.width - 70, root.position.x - bubble.x - 20))
            y: root.isBelow ? -14 : bubble.height - 26
            width: 40
            height: 40
            rotation: 45
            color: Theme.parchment
            border.width: 4
            border.color: Theme.brass
        }

        Rectangle {
            anchors.fill: parent
            radius: 28
            color: Theme.parchment
            border.width: 4
            border.color: Theme.brass
        }

        Rectangle {
            x: Math.max(30, Math.min(bubble.width - 70, root.position.x - bubble.x - 20))
            y: root.isBelow ? -10 : bubble.height - 30
            width: 40
            height: 40
            rotation: 45
            color: Theme.parchment
        }

        Column {
            id: column

            readonly property real widest: Math.min(root.width - 2 * Theme.gap, 640) - 80

            x: 40
            y: 30
            width: root.isWidthLimited ? widest
                                       : Math.min(widest, Math.max(heading.implicitWidth, words.implicitWidth))
            spacing: 8

            PlainText {
                id: heading

                width: parent.width
                visible: text !== ""
                text: root.title
                isTitle: true
                wraps: true
                fontSizeMode: Text.FixedSize
                color: Theme.ink
            }

            PlainText {
                id: words

                width: parent.width
                text: root.message
                wraps: true
                fontSizeMode: Text.FixedSize
                size: Theme.smallText
                color: Theme.ink
            }
        }
    }
}
