import QtQuick
import Norvane

// Something that is on or off, on a plate of its own. In Arabic the switch stands on the left.
PoppingIn {
    id: root

    property string icon
    property string label
    readonly property alias toggle: knob

    width: parent.width
    height: 150

    Art {
        anchors.fill: parent
        kind: "plate"
    }

    Picture {
        x: name.isRightToLeft ? parent.width - width - 36 : 36
        width: 84
        height: 84
        anchors.verticalCenter: parent.verticalCenter
        name: root.icon
    }

    GameText {
        id: name

        x: isRightToLeft ? knob.x + knob.width + 30 : 150
        width: parent.width - 150 - knob.width - 66
        height: parent.height
        key: root.label
        isTitle: true
        size: Theme.headText
        align: isRightToLeft ? Text.AlignRight : Text.AlignLeft
    }

    ToggleSwitch {
        id: knob

        x: name.isRightToLeft ? 36 : parent.width - width - 36
        anchors.verticalCenter: parent.verticalCenter
        isChecked: true
    }
}
