import QtQuick
import Norvane

XpIcon {
    id: root

    implicitWidth: 120
    implicitHeight: 120

    Picture {
        anchors.fill: parent
        anchors.margins: -parent.width * 0.32
        visible: root.isShining
        name: "ui/rays"

        RotationAnimation on rotation {
            running: root.isShining
            from: 0
            to: 360
            duration: 50000
            loops: Animation.Infinite
            paused: running && !Graphics.isLively
        }
    }

    Picture {
        anchors.fill: parent
        name: "ui/xp-star"
    }

    Repeater {
        model: root.isShining ? 5 : 0

        Rectangle {
            id: spark

            x: root.width * [0.05, 0.9, 0.3, 0.75, 0.5][index]
            y: root.height * [0.2, 0.35, 0.9, 0.85, -0.05][index]
            width: root.width * 0.08
            height: width
            rotation: 45
            color: Theme.chalk
            antialiasing: true

            SequentialAnimation on scale {
                running: Graphics.isLively
                loops: Animation.Infinite
                alwaysRunToEnd: true

                PauseAnimation { duration: index * 260 }
                NumberAnimation { from: 0; to: 1; duration: 350; easing.type: Easing.OutSine }
                NumberAnimation { from: 1; to: 0; duration: 350; easing.type: Easing.InSine }
                PauseAnimation { duration: (5 - index) * 260 }
            }
        }
    }
}
