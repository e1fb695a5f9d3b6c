import QtQuick
import Norvane

// Opens a panel with the buttons that stand in it.
DropdownButton {
    id: root

    default property alias buttons: unfolded.buttons
    property string color: "blue"
    property string icon  // a chevron when there is none

    implicitWidth: Theme.touch
    implicitHeight: Theme.touch
    panel: unfolded.holder

    IconButton {
        anchors.fill: parent
        color: root.color
        icon: root.icon
        onClicked: root.ShowOrHide()

        Chevron {
            anchors.centerIn: parent
            anchors.verticalCenterOffset: parent.isPressed ? 4 : -6
            visible: root.icon === ""
            color: Theme.chalk
            rotation: root.isOpened ? 180 : 0
        }
    }

    DropdownPanel {
        id: unfolded

        button: root
    }
}
