import QtQuick
import Norvane

StampCoin {
    id: root

    implicitWidth: 150
    implicitHeight: 150

    Rectangle {
        anchors.centerIn: parent
        width: parent.width * 0.86
        height: width
        radius: width / 2
        color: "#30000000"
        border.width: 4
        border.color: Theme.fadedInk
    }

    Picture {
        anchors.fill: parent
        anchors.margins: -parent.width * 0.16
        visible: root.isGlowing
        scale: root.glowScale
        name: "ui/rays"

        RotationAnimation on rotation {
            running: root.isGlowTurning
            from: 0
            to: -360
            duration: 18000
            loops: Animation.Infinite
            paused: running && !Graphics.isLively
        }
    }

    Repeater {
        model: root.isSmoking ? 7 : 0

        Rectangle {
            id: puff

            readonly property real angle: index * 0.9

            x: (root.width - width) / 2
            y: (root.height - height) / 2
            width: root.width * 0.3
            height: width
            radius: width / 2
            color: Theme.parchment

            ParallelAnimation {
                running: true

                NumberAnimation {
                    target: puff
                    property: "x"
                    to: (root.width - puff.width) / 2 + Math.cos(puff.angle) * root.width * 0.7
                    duration: 500
                    easing.type: Easing.OutQuad
                }
                NumberAnimation {
                    target: puff
                    property: "y"
                    to: (root.height - puff.height) / 2 + Math.sin(puff.angle) * root.height * 0.7
                    duration: 500
                    easing.type: Easing.OutQuad
                }
                NumberAnimation { target: puff; property: "opacity"; from: 0.8; to: 0; duration: 500 }
                NumberAnimation { target: puff; property: "scale"; from: 0.4; to: 1.3; duration: 500 }
            }
        }
    }

    Picture {
        anchors.fill: parent
        anchors.margins: parent.width * 0.05
        visible: root.isStamped
        opacity: root.coinOpacity
        scale: root.coinScale
        name: "ui/stamp"
    }
}
