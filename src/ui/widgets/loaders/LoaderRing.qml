import QtQuick
import Norvane

CircleLoader {
    id: root

    property color color: Theme.brass

    implicitWidth: 90
    implicitHeight: 90

    Picture {
        anchors.fill: parent
        name: "ui/loader-ring"
        opacity: root.alpha

        RotationAnimation on rotation {
            from: 0
            to: 360
            duration: 1000 / root.rotationSpeed
            loops: Animation.Infinite
            running: root.visible
        }
    }
}
