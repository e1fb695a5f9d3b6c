import QtQuick
import Norvane

// How a switch that is on or off looks. Its knob slides; what changed while nobody looked is simply so.
Item {
    id: root

    property bool isOn: false
    property real duration: Theme.quick  // seconds

    implicitWidth: 200
    implicitHeight: 104

    Picture {
        anchors.fill: parent
        name: root.isOn ? "ui/toggle-on" : "ui/toggle-off"
    }

    Picture {
        x: root.isOn ? parent.width - width : 0
        width: parent.height
        height: parent.height
        name: "ui/toggle-knob"

        Behavior on x {
            enabled: root.visible
            NumberAnimation { duration: root.duration * 1000; easing.type: Easing.InOutSine }
        }
    }
}
