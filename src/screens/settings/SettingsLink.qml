import QtQuick
import Norvane

// A setting with a page of its own.
SettingsLine {
    id: root

    signal clicked

    endWidth: 60

    ButtonExt {
        x: root.isRightToLeft ? 0 : parent.width - width
        width: root.width
        height: root.height
        onClicked: root.clicked()

        Rectangle {
            anchors.fill: parent
            visible: parent.isPressed
            radius: 20
            color: Theme.brass
            opacity: 0.2
        }
    }

    Chevron {
        anchors.centerIn: parent
        rotation: root.isRightToLeft ? 90 : -90
    }
}
