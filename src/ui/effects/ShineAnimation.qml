import QtQuick
import Norvane

// A gleam that runs over what it lies on, now and then.
Item {
    id: root

    property real delayInMs: 800
    property real repeatRateInMs: 4000
    property real moveDurationInS: 0.4
    property real startPosX: -shine.width
    property real endPosX: width

    function shineEffect() {
        sweep.restart()
    }

    clip: true

    Timer {
        property bool isFirst: true

        interval: isFirst ? root.delayInMs : root.repeatRateInMs
        repeat: true
        running: root.visible && Graphics.isLively
        onRunningChanged: isFirst = true
        onTriggered: {
            isFirst = false
            root.shineEffect()
        }
    }

    Rectangle {
        id: shine

        y: -root.height * 0.3
        width: Math.max(40, root.height * 0.7)
        height: root.height * 1.6
        rotation: 20
        opacity: 0
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: "#00ffffff" }
            GradientStop { position: 0.5; color: "#a0ffffff" }
            GradientStop { position: 1; color: "#00ffffff" }
        }

        ParallelAnimation {
            id: sweep

            NumberAnimation {
                target: shine
                property: "x"
                from: root.startPosX
                to: root.endPosX
                duration: root.moveDurationInS * 1000
                easing.type: Easing.InOutSine
            }

            SequentialAnimation {
                NumberAnimation { target: shine; property: "opacity"; from: 0; to: 1; duration: 100 }
                PauseAnimation { duration: Math.max(0, root.moveDurationInS * 1000 - 200) }
                NumberAnimation { target: shine; property: "opacity"; to: 0; duration: 100 }
            }
        }
    }
}
