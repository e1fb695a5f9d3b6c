import QtQuick
import Norvane

// The crown of the VIP players on its slowly turning sun.
Item {
    implicitWidth: 200
    implicitHeight: 200

    Picture {
        anchors.fill: parent
        name: "ui/vip-base"

        RotationAnimation on rotation {
            from: 0
            to: 360
            duration: 50000
            loops: Animation.Infinite
            paused: running && !(visible && Graphics.isLively)
        }
    }

    Picture {
        anchors.centerIn: parent
        anchors.verticalCenterOffset: -parent.height * 0.03
        width: parent.width * 0.56
        height: width
        name: "icons/crown"
    }
}
