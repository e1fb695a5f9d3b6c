import QtQuick
import Norvane

NavigationBarToggle {
    id: root

    property string icon
    property string label  // a key path

    implicitWidth: 216
    implicitHeight: 200
    audioClip: "none"
    badge: mark

    Item {
        y: root.isSelected ? -25 : 0
        width: parent.width
        height: parent.height

        Behavior on y {
            NumberAnimation { duration: 200; easing.type: Easing.OutBack }
        }

        Art {
            anchors.fill: parent
            kind: "plate"
        }

        Rectangle {
            anchors.fill: parent
            anchors.margins: 6
            radius: 26
            color: "black"
            opacity: root.isSelected ? 0 : 0.3
        }

        Rectangle {
            x: parent.width / 2 - width / 2
            y: 18
            width: 110
            height: 110
            radius: 55
            visible: root.isAnimated
            color: Theme.brass

            SequentialAnimation on opacity {
                running: root.isAnimated
                loops: Animation.Infinite

                NumberAnimation { from: 0.1; to: 0.5; duration: 900; easing.type: Easing.InOutSine }
                NumberAnimation { from: 0.5; to: 0.1; duration: 900; easing.type: Easing.InOutSine }
            }
        }

        Picture {
            x: parent.width / 2 - width / 2
            y: 24
            width: 100
            height: 100
            name: root.icon === "" ? "" : "icons/" + root.icon
        }

        GradientText {
            x: 12
            y: parent.height - 66
            width: parent.width - 24
            height: 50
            key: root.label
            size: Theme.smallText
            upper: root.isSelected ? "#ffffff" : "#a49687"
            lower: root.isSelected ? "#cfc49b" : "#6a6240"
        }

        CountBadge {
            id: mark

            x: parent.width - width - 14
            y: 10
        }
    }
}
