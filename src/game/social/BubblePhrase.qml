import QtQuick
import Norvane

// A phrase in its bubble: one to choose, or one that somebody says. Greetings of old sailors stand on carved wood.
ButtonExt {
    id: root

    property string phraseId
    property string message
    property bool isFancy: false
    property real maxWidth: 640
    // Towards the one who says it; a phrase to choose has none.
    property bool hasArrow: false
    property bool pointsUp: false
    property real arrowX: width / 2

    readonly property real naturalWidth: metrics.advanceWidth + 80
    readonly property bool isLong: naturalWidth > maxWidth

    implicitWidth: Math.max(120, Math.min(maxWidth, naturalWidth))
    implicitHeight: isLong ? 144 : 100

    scale: isPressed ? 0.95 : 1

    TextMetrics {
        id: metrics

        font.family: words.font.family
        font.weight: words.font.weight
        font.pixelSize: words.isArabic ? 35 : 42
        text: root.message
    }

    component Plate: Rectangle {
        color: root.isFancy ? Theme.wood : Theme.parchment
        border.color: root.isFancy ? Theme.brass : Theme.fadedInk
        border.width: root.isFancy ? 5 : 3
    }

    Plate {
        x: Math.max(36, Math.min(root.width - 36, root.arrowX)) - width / 2
        y: root.pointsUp ? -height / 3 : root.height - height * 2 / 3
        width: 36
        height: 36
        rotation: 45
        visible: root.hasArrow
    }

    Plate {
        anchors.fill: parent
        radius: 34
    }

    // The arrow grows out of the bubble.
    Rectangle {
        x: Math.max(36, Math.min(root.width - 36, root.arrowX)) - width / 2
        y: root.pointsUp ? 0 : root.height - height
        width: root.isFancy ? 34 : 40
        height: 12
        color: root.isFancy ? Theme.wood : Theme.parchment
        visible: root.hasArrow
    }

    Rectangle {
        anchors.fill: parent
        anchors.margins: 11
        radius: 24
        color: "transparent"
        border.width: 2
        border.color: "#70e3ac45"
        visible: root.isFancy
    }

    PlainText {
        id: words

        x: 22
        y: 12
        width: parent.width - 44
        height: parent.height - 24
        text: root.message
        wraps: root.isLong
        size: root.isLong ? 36 : 42
        color: root.isFancy ? "#ffe3a0" : Theme.ink
    }
}
