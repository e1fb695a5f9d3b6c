import QtQuick
import Norvane

// Turns while something is on its way.
Picture {
    width: 110
    height: 110
    name: "ui/loader-ring"

    RotationAnimation on rotation {
        from: 0
        to: 360
        duration: 1200
        loops: Animation.Infinite
        paused: running && !visible
    }
}
