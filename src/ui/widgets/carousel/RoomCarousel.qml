import QtQuick
import Norvane

// Put the rooms into it, each a `RoomCard` with its index.
CarouselScrollRect {
    id: root

    property string ground: "lobby"

    implicitWidth: 1080
    implicitHeight: 900

    Item {
        z: 1
        width: canvas.width
        height: canvas.height
        anchors.centerIn: parent
        visible: root.groundShown > 0
        scale: root.groundShown
        transform: Rotation {
            origin.x: canvas.width / 2
            axis { x: 0; y: 1; z: 0 }
            angle: 90 * (root.groundShown - 1)
        }

        Art {
            anchors.fill: parent
            kind: "room/" + root.ground
        }
    }
}
