import QtQuick
import Norvane

TimerPad {
    id: root

    implicitWidth: 300
    implicitHeight: 84

    Art {
        anchors.fill: parent
        kind: "plate"
    }

    Picture {
        x: 18
        y: (parent.height - height) / 2 - 2
        width: 54
        height: 54
        name: "icons/clock"
    }

    PlainText {
        x: 82
        width: parent.width - 104
        height: parent.height - 4
        text: root.timerText
    }
}
