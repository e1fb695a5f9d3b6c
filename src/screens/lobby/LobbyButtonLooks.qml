import QtQuick
import Norvane

// How the small buttons of the lobby look: a picture with its name below.
Item {
    id: root

    property ButtonExt button
    property string icon
    property string label  // a key path
    property alias badge: mark.message
    default property alias onPicture: place.data

    width: parent.width
    height: parent.height
    opacity: button.isOn ? 1 : 0.5

    Item {
        id: place

        anchors.horizontalCenter: parent.horizontalCenter
        y: 20
        width: 100
        height: 100
        scale: root.button.isPressed ? 0.9 : 1

        Picture {
            anchors.fill: parent
            name: root.icon
        }
    }

    GameText {
        y: 116
        width: parent.width
        height: 56
        key: root.label
        size: 24
        outline: "#a0000000"
    }

    CountBadge {
        id: mark

        x: Math.min(parent.width - width, place.x + place.width - width * 0.6)
        y: 8
    }
}
