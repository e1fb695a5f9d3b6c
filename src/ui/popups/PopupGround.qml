import QtQuick
import Norvane

// The darkened ground around a popup, which keeps taps from what lies behind.
Rectangle {
    id: root

    signal clicked

    color: Theme.shade

    TapGround {
        anchors.fill: parent
        onTapped: root.clicked()
    }
}
