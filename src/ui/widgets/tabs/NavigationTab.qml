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
        y: root.isSelected ? -Theme.tabRise : 0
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

        // Something is going on there: it glows now and then, and rests in between.
        Picture {
            id: glow

            anchors.centerIn: sign
            width: sign.width * 1.7
            height: width
            visible: root.isAnimated
            opacity: 0.5
            name: "ui/light"

            Timer {
                interval: 6000
                repeat: true
                running: glow.visible && Graphics.isLively
                triggeredOnStart: true
                onTriggered: glowing.restart()
            }

            SequentialAnimation {
                id: glowing

                loops: 2

                NumberAnimation { target: glow; property: "opacity"; to: 1; duration: 450; easing.type: Easing.InOutSine }
                NumberAnimation { target: glow; property: "opacity"; to: 0.5; duration: 450; easing.type: Easing.InOutSine }
            }
        }

        Picture {
            id: sign

            x: parent.width / 2 - width / 2
            y: 14
            width: parent.height - 78
            height: width
            opacity: root.isOn ? 1 : 0.4
            scale: root.isPressed ? 0.92 : 1
            name: root.icon === "" ? "" : "icons/" + root.icon
        }

        GradientText {
            x: 12
            y: parent.height - 66
            width: parent.width - 24
            height: 50
            key: root.label
            size: Theme.smallText
            upper: root.isSelected ? "#fffbe8" : "#dccdae"
            lower: root.isSelected ? "#ffe7b0" : "#b8a074"
        }

        CountBadge {
            id: mark

            x: parent.width - width - 14
            y: 10
        }
    }
}
