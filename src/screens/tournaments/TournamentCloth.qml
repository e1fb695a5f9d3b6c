import QtQuick
import Norvane

// What a tournament's own things stand on: a cloth of its colour, or its picture, in a brass frame.
Item {
    id: root

    property TournamentLooks looks

    Rectangle {
        anchors.fill: parent
        radius: 40
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.lighter(root.looks.color, 1.35) }
            GradientStop { position: 1; color: Qt.darker(root.looks.color, 1.7) }
        }
    }

    RawImage {
        anchors.fill: parent
        anchors.margins: 10
        texture: root.looks.image
        opacity: 0.6  // words stand before it
    }

    Item {
        anchors.fill: parent
        anchors.margins: 10
        clip: true

        Picture {
            x: -90
            y: -60
            width: 520
            height: 520
            opacity: 0.16
            name: "ui/rays"
        }
    }

    Rectangle {
        anchors.fill: parent
        radius: 40
        color: "transparent"
        border.width: 8
        border.color: "#7a4a12"
    }

    Rectangle {
        anchors.fill: parent
        anchors.margins: 3
        radius: 38
        color: "transparent"
        border.width: 4
        border.color: Theme.brass
    }
}
