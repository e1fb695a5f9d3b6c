import QtQuick
import Norvane

// A setting that is on or off.
SettingsLine {
    readonly property alias toggle: knob

    ToggleSwitch {
        id: knob

        anchors.verticalCenter: parent.verticalCenter
        width: 176
        height: 92
    }
}
