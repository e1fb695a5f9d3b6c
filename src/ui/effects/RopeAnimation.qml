import QtQuick
import Norvane

// A rope that swings a little, with whatever hangs on it. Each begins somewhere else, so neighbours swing out of step.
Item {
    id: root

    default property alias load: hanging.data
    property real swing: 2.5  // degrees to each side
    readonly property real begin: Math.random()
    property real course: 0

    transformOrigin: Item.Top
    rotation: swing * Math.sin((begin + course) * 2 * Math.PI)

    NumberAnimation on course {
        from: 0
        to: 1
        duration: 3600
        loops: Animation.Infinite
        paused: running && !(root.visible && Graphics.isLively)
    }

    Art {
        x: (parent.width - width) / 2
        width: 22
        height: parent.height
        kind: "rope/upright"
    }

    Item {
        id: hanging

        y: parent.height
        width: parent.width
    }
}
