import QtQuick
import Norvane

// How a wooden button looks while it is up, held down or switched off.
Item {
    id: root

    required property ButtonExt button
    property string color: "green"
    property string text
    property real size: Theme.headText
    property real textStart: 34
    property real textEnd: 34
    property bool isSeen: true  // else it is painted beside the game, for later

    width: parent.width
    height: parent.height

    Art {
        anchors.fill: parent
        asynchronous: !root.isSeen
        kind: "button/" + root.color + "/" + (!root.button.isOn ? "disabled" : root.button.isPressed ? "pressed" : "normal")
    }

    PlainText {
        x: root.textStart
        y: root.button.isPressed ? 16 : 6
        width: root.width - root.textStart - root.textEnd
        height: root.height - 30
        isTitle: true
        text: root.text
        size: root.size
        outline: "#80000000"
        opacity: root.button.isOn ? 1 : 0.6
    }
}
