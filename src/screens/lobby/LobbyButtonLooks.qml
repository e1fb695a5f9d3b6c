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
        y: 10
        width: 92
        height: 92
        scale: root.button.isPressed ? 0.9 : 1

        Picture {
            anchors.fill: parent
            name: root.icon
        }
    }

    GameText {
        x: 5
        y: 98
        width: parent.width - 10
        height: 76
        key: root.label
        wraps: text.includes(" ")  // a single word would be broken in two
        alignVertically: Text.AlignTop
        size: 30
        outline: "#a0000000"
    }

    CountBadge {
        id: mark

        x: Math.min(parent.width - width, place.x + place.width - width * 0.6)
        y: 2
    }
}
