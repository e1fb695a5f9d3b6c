import QtQuick
import Norvane

// Which of the boards is in front. A single one needs no dots.
Row {
    id: root

    property int count
    property int current

    height: 70
    spacing: 22

    Repeater {
        model: root.count > 1 ? root.count : 0

        Item {
            readonly property bool isCurrent: index === root.current

            width: 30
            height: root.height

            Rectangle {
                anchors.centerIn: parent
                width: 30
                height: 30
                radius: 15
                color: Theme.darkWood
                border { width: 3; color: parent.isCurrent ? Theme.brass : "#80e3ac45" }
                scale: parent.isCurrent ? 1.2 : 0.7

                Behavior on scale {
                    NumberAnimation { duration: 200; easing.type: Easing.OutQuad }
                }

                Rectangle {
                    anchors.centerIn: parent
                    width: 16
                    height: 16
                    radius: 8
                    visible: parent.parent.isCurrent
                    color: Theme.brass
                }
            }
        }
    }
}
