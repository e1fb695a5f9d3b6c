import QtQuick
import Norvane

ButtonExt {
    id: root

    property string color: "blue"
    property string icon

    implicitWidth: Theme.touch
    implicitHeight: Theme.touch

    Art {
        anchors.fill: parent
        kind: "disc/" + root.color + "/" + (!root.isOn ? "disabled" : root.isPressed ? "pressed" : "normal")
    }

    Picture {
        x: root.width * 0.23
        y: root.height * 0.16 + (root.isPressed ? 10 : 0)
        width: root.width * 0.54
        height: width
        name: root.icon === "" ? "" : "icons/" + root.icon
        opacity: root.isOn ? 1 : 0.6
    }
}
