import QtQuick
import Norvane

// A domino that somebody turns over and over while he thinks.
Picture {
    id: root

    name: "ui/loader"

    SequentialAnimation on rotation {
        running: root.visible
        loops: Animation.Infinite

        NumberAnimation { from: 0; to: 180; duration: 650; easing.type: Easing.InOutBack }
        PauseAnimation { duration: 150 }
        NumberAnimation { from: 180; to: 360; duration: 650; easing.type: Easing.InOutBack }
        PauseAnimation { duration: 150 }
    }
}
