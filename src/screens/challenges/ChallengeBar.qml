import QtQuick
import Norvane

// How far one has come with a challenge.
Item {
    id: root

    property ChallengeDisplay challenge

    implicitWidth: 460
    implicitHeight: 60

    Art {
        anchors.fill: parent
        kind: "groove"
    }

    Rectangle {
        x: 8
        y: 8
        width: Math.max(height, (parent.width - 16) * root.challenge.fill)
        height: parent.height - 16
        radius: height / 2
        visible: root.challenge.fill > 0
        gradient: Gradient {
            GradientStop { position: 0; color: root.challenge.isFull ? "#7ed06a" : "#ffc65a" }
            GradientStop { position: 1; color: root.challenge.isFull ? "#2e7a2a" : "#c9741a" }
        }
    }

    Row {
        anchors.centerIn: parent
        spacing: 10

        Picture {
            anchors.verticalCenter: parent.verticalCenter
            width: 44
            height: 44
            visible: root.challenge.countsCoins
            name: "ui/coin"
        }

        PlainText {
            height: root.height
            text: root.challenge.progress + " / " + root.challenge.target
            size: 34
            outline: "#c0140a04"
        }
    }
}
