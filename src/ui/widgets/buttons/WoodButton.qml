import QtQuick
import Norvane

ButtonExt {
    id: root

    property string color: "green"
    property string label        // a key path
    property var labelValues: []
    property string text         // or a text as it stands
    property real size: Theme.headText

    implicitWidth: 380
    implicitHeight: 130

    Art {
        anchors.fill: parent
        kind: "button/" + root.color + "/" + (!root.isOn ? "disabled" : root.isPressed ? "pressed" : "normal")
    }

    GameText {
        id: localised

        visible: false
        key: root.label
        values: root.labelValues
    }

    PlainText {
        x: 34
        y: root.isPressed ? 16 : 6
        width: root.width - 68
        height: root.height - 30
        isTitle: true
        text: root.text !== "" ? root.text : localised.text
        size: root.size
        outline: "#80000000"
        opacity: root.isOn ? 1 : 0.6
    }
}
