import QtQuick
import Norvane

// Darkness with a window in it, a bubble that speaks, and an arrow to what it speaks of.
GuideView {
    id: root

    readonly property bool isDark: light !== "everything"
    property real darkness: isDark ? 1 : 0
    property rect lit
    // What the bubble speaks of; it keeps its place while it fades.
    property string topic

    function windowOf(light) {
        if (light === "hand")
            return Qt.rect(16, height - 390, width - 32, 374);
        if (light === "board")
            return Qt.rect(16, 584, width - 32, height - 600);
        if (light === "partner")
            return Qt.rect(width / 2 - 170, 194, 340, 300);
        return Qt.rect(width / 2, height / 2, 0, 0);
    }

    // The window stays where it was while the light comes back.
    onLightChanged: if (isDark) lit = Qt.binding(() => windowOf(light))

    Binding on topic {
        value: root.light
        when: root.isSpeaking
        restoreMode: Binding.RestoreNone
    }

    Behavior on darkness { NumberAnimation { duration: 200 } }

    component Shade: Rectangle {
        color: "black"
        opacity: 0.66 * root.darkness
        visible: opacity > 0

        MouseArea {
            anchors.fill: parent
            enabled: root.isDark
        }
    }

    Shade {
        width: root.width
        height: root.lit.y
    }

    Shade {
        y: root.lit.y + root.lit.height
        width: root.width
        height: root.height - y
    }

    Shade {
        y: root.lit.y
        width: root.lit.x
        height: root.lit.height
    }

    Shade {
        x: root.lit.x + root.lit.width
        y: root.lit.y
        width: root.width - x
        height: root.lit.height
    }

    Rectangle {
        x: root.lit.x - 4
        y: root.lit.y - 4
        width: root.lit.width + 8
        height: root.lit.height + 8
        radius: 10
        color: "transparent"
        border.width: 6
        border.color: Theme.brass
        opacity: root.darkness
        visible: opacity > 0 && root.lit.width > 0

        // The hand can be used through the window; other things are only to be looked at.
        MouseArea {
            anchors.fill: parent
            enabled: root.isDark && !root.isHandFree
            onClicked: if (root.light === "board") root.Next()
        }
    }

    GuideTitles {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.3
        shown: root.titles
    }

    GuideBubble {
        id: bubble

        anchors.horizontalCenter: parent.horizontalCenter
        y: root.topic === "hand" ? root.height - 800 - height
         : root.topic === "board" ? 196
         : root.topic === "partner" ? 680
         : root.topic === "nothing" ? (root.height - height) / 2
         : root.height - height - 16 - Math.min(54, root.height / 20 - 72)
        guide: root
    }

    ArrowWithTail {
        id: arrow

        readonly property bool pointsUp: root.topic === "partner"

        anchors.fill: parent
        start: pointsUp ? Qt.point(width / 2 + 160, bubble.y - 20)
                        : Qt.point(width / 2, bubble.y + bubble.height + 20)
        end: pointsUp ? Qt.point(width / 2 + 30, 530) : Qt.point(root.target.x, root.target.y - 200)
        curve: pointsUp ? Qt.point(width / 2 + 120, 560) : Qt.point(root.target.x + 100, root.target.y - 500)
        opacity: root.isSpeaking && (root.topic === "hand" || pointsUp) ? 1 : 0
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: 200 } }

        Repeater {
            model: arrow.pieces

            Rectangle {
                readonly property bool isHead: index === arrow.pieces.length - 1

                x: modelData.x - width / 2
                y: modelData.y - height / 2
                width: 16
                height: 22
                radius: 7
                rotation: modelData.angle
                color: Theme.brass
                border.width: 2
                border.color: Theme.darkWood
                visible: !isHead
            }
        }

        Picture {
            readonly property var head: arrow.pieces.length > 0 ? arrow.pieces[arrow.pieces.length - 1]
                                                                : { x: 0, y: 0, angle: 0 }

            x: head.x - width / 2
            y: head.y - height / 2
            width: 72
            height: 72
            name: "ui/arrow-head"
            rotation: head.angle
        }
    }
}
