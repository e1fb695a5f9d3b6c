import QtQuick
import Norvane

ToggleExt {
    id: root

    implicitWidth: 200
    implicitHeight: 104
    opacity: isOn ? 1 : 0.5

    Picture {
        anchors.fill: parent
        name: root.isChecked ? "ui/toggle-on" : "ui/toggle-off"
    }

    Picture {
        x: root.isChecked ? parent.width - width : 0
        width: parent.height
        height: parent.height
        name: "ui/toggle-knob"

        Behavior on x {
            NumberAnimation { duration: Theme.quick * 1000; easing.type: Easing.InOutSine }
        }
    }
}
