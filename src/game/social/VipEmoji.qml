import QtQuick
import Norvane

// An emoji of VIP players stands in a light of its own.
Emoji {
    id: root

    property bool isLit: false

    TurningLight {
        anchors.centerIn: parent
        width: parent.width * 1.6
        height: width
        z: -1
        visible: root.isLit
    }
}
