import QtQuick
import Norvane

EngagementImageView {
    id: root

    signal clicked

    implicitWidth: 820
    implicitHeight: 330

    ButtonExt {
        id: button

        anchors.fill: parent
        onClicked: root.clicked()
    }

    Art {
        anchors.fill: parent
        kind: "panel"
    }

    RawImage {
        anchors.fill: parent
        anchors.margins: button.isPressed ? 22 : 18
        texture: root.sprite
    }

    Item {
        x: parent.width - width - 24
        y: parent.height - height - 20
        width: left.width + 110
        height: 70
        visible: root.timeLeft !== ""

        Art {
            anchors.fill: parent
            kind: "plate"
        }

        Picture {
            x: 16
            y: 8
            width: 50
            height: 50
            name: "icons/clock"
        }

        PlainText {
            id: left

            x: 76
            height: parent.height - 4
            text: root.timeLeft
            size: Theme.smallText
            color: "#ffe9b0"
        }
    }
}
