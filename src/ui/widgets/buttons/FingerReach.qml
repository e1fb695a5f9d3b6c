import QtQuick
import Norvane

// Inside a low button: it feels fingers a little beside its looks.
ButtonExt {
    required property ButtonExt button

    z: -1
    anchors.fill: parent
    anchors.margins: -15
    audioClip: "none"
    isOn: button.isOn
    onClicked: button.Click()
}
