import QtQuick
import Norvane

// The darkened ground around a popup, which keeps taps from what lies behind.
Rectangle {
    id: root

    signal clicked

    color: Theme.shade

    MouseArea {
        anchors.fill: parent
        onClicked: root.clicked()
    }
}
