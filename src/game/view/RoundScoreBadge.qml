import QtQuick
import Norvane

// A number on a team's colours: the pips of a tile, or a team's points.
Item {
    id: root

    property var badge
    property real diameter: 170

    x: badge.place.x
    y: badge.place.y
    visible: badge.isShown

    Rectangle {
        anchors.centerIn: parent
        width: root.diameter + 50
        height: width
        radius: width / 2
        color: "#ffe9a0"
        opacity: root.badge.shines ? 0.6 : 0

        Behavior on opacity { NumberAnimation { duration: 200 } }
    }

    Rectangle {
        anchors.centerIn: parent
        width: root.diameter
        height: width
        radius: width / 2
        color: root.badge.isUs ? Theme.us : Theme.them
        border.width: root.diameter * 0.05
        border.color: Theme.brass

        PlainText {
            anchors.fill: parent
            isTitle: true
            text: root.badge.score
            size: root.diameter * 0.5
        }
    }

    PlainText {
        anchors.horizontalCenter: parent.horizontalCenter
        y: -root.diameter / 2 - 80
        width: 320
        height: 50
        text: root.badge.team
        size: 36
        outline: Theme.darkWood
    }
}
