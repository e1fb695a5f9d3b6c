import QtQuick
import Norvane

Toast {
    id: root

    width: canvas.width
    height: 150
    y: 340  // below the heads of pages, with their tabs and buttons

    Art {
        x: 40 + root.offset
        width: parent.width - 80
        height: parent.height
        kind: "plate"

        Picture {
            x: 30
            y: 30
            width: 90
            height: 90
            name: root.icon === "" ? "" : "icons/" + root.icon
        }

        PlainText {
            x: 140
            width: parent.width - 180
            height: parent.height
            text: root.message
            wraps: true
        }

        MouseArea {
            anchors.fill: parent
            onClicked: root.Hide()
        }
    }
}
