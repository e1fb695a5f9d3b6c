import QtQuick
import Norvane

// Whether the other player has come: dots run while he has not, a checkmark stands when he has.
Column {
    id: root

    property bool isWaiting: true

    spacing: 4

    GameText {
        width: parent.width
        height: 80
        key: root.isWaiting ? "MATCHMAKING/WAITING_FOR_OPPONENT" : "MATCHMAKING/DUEL_STARTING"
        isTitle: true
        size: Theme.headText
        color: root.isWaiting ? Theme.chalk : Theme.brass
        outline: "#a0000000"
    }

    Item {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 200
        height: 60

        Repeater {
            id: dots

            property real beat: 0

            model: 3

            Rectangle {
                readonly property real age: dots.beat - index * 200

                x: 30 + index * 50 + 45 * (1 - Math.pow(1 - Math.max(0, Math.min(1, age / 750)), 2)) - 22
                y: 18
                width: 22
                height: 22
                radius: 11
                color: Theme.brass
                visible: root.isWaiting
                opacity: Math.max(0, 1 - Math.abs(age - 500) / 500)
            }

            NumberAnimation on beat {
                running: root.isWaiting && root.visible
                loops: Animation.Infinite
                from: 0
                to: 1250
                duration: 1250
            }
        }

        Picture {
            anchors.centerIn: parent
            width: 90
            height: 90
            name: "icons/check"
            opacity: root.isWaiting ? 0 : 1

            Behavior on opacity { NumberAnimation { duration: 350 } }
        }
    }
}
