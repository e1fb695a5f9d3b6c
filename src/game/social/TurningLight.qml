import QtQuick
import Norvane

// Rays that turn slowly behind something precious.
Picture {
    name: "ui/light"
    smooth: true

    RotationAnimation on rotation {
        running: visible
        loops: Animation.Infinite
        from: 0
        to: 360
        duration: 50000
    }
}
