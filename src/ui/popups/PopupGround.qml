import QtQuick
import Norvane

// The darkened ground around a popup, which keeps taps from what lies behind.
Rectangle {
    id: root

    signal clicked

    width: parent ? parent.width : 0
    height: parent ? parent.height : 0
    color: Theme.shade

    TapGround {
        anchors.fill: parent
        onTapped: root.clicked()
    }
}
