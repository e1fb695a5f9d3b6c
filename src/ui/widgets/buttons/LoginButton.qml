import QtQuick
import Norvane

PreferredLoginButton {
    id: root

    property string color: "blue"
    property string label  // a key path
    property string icon   // a picture's name

    implicitWidth: 800
    implicitHeight: isPreferred ? 170 : 120

    Art {
        anchors.fill: parent
        kind: root.isPreferred ? "button/" + root.color + "/" + (root.isPressed ? "pressed" : "normal") : "plate"
        opacity: !root.isOn ? 0.5 : root.isPressed && !root.isPreferred ? 0.75 : 1
    }

    Picture {
        x: 40
        y: (root.height - height) / 2 + words.sunk
        width: root.height * 0.5
        height: width
        visible: name !== ""
        name: root.icon
    }

    GameText {
        id: words

        readonly property real sunk: !root.isPreferred ? 0 : root.isPressed ? 4 : -6

        x: 60 + root.height * 0.5
        y: sunk
        width: root.width - 2 * x
        height: root.height
        key: root.label
        isTitle: true
        size: root.isPreferred ? Theme.headText : Theme.bodyText
    }
}
