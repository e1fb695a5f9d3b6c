import QtQuick
import Norvane

// The board of a profile on its ropes. What stands in it is stacked; on a low screen all of it shrinks.
HangingSheet {
    id: root

    default property alias content: column.data
    property bool isVip: false

    readonly property real headroom: 40
    readonly property real fullHeight: column.height + 2 * frame
    readonly property real frame: 50
    readonly property real fit: Math.min(1, (height - headroom - 60) / fullHeight)

    travel: headroom + fullHeight * fit
    breadth: hung.width * fit

    Item {
        id: hung

        x: (root.width - width) / 2
        y: root.headroom + (root.position - 1) * root.travel
        width: 1020
        height: root.fullHeight
        scale: root.fit
        transformOrigin: Item.Top

        Repeater {
            model: [130, 890]

            Item {
                x: modelData - 13
                y: -1180
                width: 26
                height: 1200

                Art {
                    x: (parent.width - width) / 2
                    y: (parent.height - height) / 2
                    width: parent.height
                    height: parent.width
                    rotation: 90
                    kind: "rope"
                }
            }
        }

        MouseArea {
            anchors.fill: parent
        }

        Art {
            anchors.fill: parent
            kind: "panel"
        }

        Picture {
            x: (parent.width - width) / 2
            y: -46
            width: 130
            height: 130
            visible: root.isVip
            name: "icons/crown"
        }

        Column {
            id: column

            x: root.frame + 14
            y: root.frame
            width: parent.width - 2 * x
            spacing: Theme.gap
        }
    }
}
