import QtQuick
import Norvane

// Opens a panel with the buttons that stand in it.
DropdownButton {
    id: root

    default property alias buttons: column.data
    property string color: "blue"

    implicitWidth: Theme.touch
    implicitHeight: Theme.touch
    panel: column

    IconButton {
        anchors.fill: parent
        color: root.color
        onClicked: root.ShowOrHide()

        Chevron {
            anchors.centerIn: parent
            anchors.verticalCenterOffset: parent.isPressed ? 4 : -6
            color: Theme.chalk
            rotation: root.isOpened ? 180 : 0
        }
    }

    Lifted {
        id: lifted

        isLifted: root.isPanelShown

        MouseArea {
            x: -lifted.x
            y: -lifted.y
            width: canvas.width
            height: canvas.height
            onPressed: root.Close()
        }

        Art {
            // Towards the middle of the screen.
            x: lifted.x + root.width / 2 > canvas.width / 2 ? root.width - width : 0
            y: root.height + 8
            width: column.width + 60
            height: column.height + 60
            kind: "plate"
            clip: true
            opacity: root.openness
            transform: Scale { yScale: root.openness }

            Column {
                id: column

                x: 30
                y: 30
                spacing: 14
            }
        }
    }
}
