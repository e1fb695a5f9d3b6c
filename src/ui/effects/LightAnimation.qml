import QtQuick
import Norvane

// Rays that turn and breathe behind a reward. They rest while nobody sees them.
Item {
    id: root

    property string rays: "ui/rays"
    property real rotationSpeed: 14  // seconds for a turn
    property real pulse: 1.12
    property real pulseSpeed: 1.4    // seconds

    Picture {
        anchors.fill: parent
        name: root.rays

        NumberAnimation on rotation {
            from: 0
            to: 360
            duration: root.rotationSpeed * 1000
            loops: Animation.Infinite
            paused: running && !(root.visible && Graphics.isLively)
        }

        SequentialAnimation on scale {
            loops: Animation.Infinite
            paused: running && !(root.visible && Graphics.isLively)

            NumberAnimation { from: 1; to: root.pulse; duration: root.pulseSpeed * 1000; easing.type: Easing.InOutSine }
            NumberAnimation { from: root.pulse; to: 1; duration: root.pulseSpeed * 1000; easing.type: Easing.InOutSine }
        }
    }
}
