import QtQuick
import Norvane

// Two cutlasses that are held apart, and strike each other when the duel begins.
Item {
    id: root

    property bool haveMet: false

    width: 2 * height

    Picture {
        anchors.centerIn: parent
        width: 2.2 * parent.height
        height: width
        name: "ui/rays"
        scale: root.haveMet ? 1 : 0

        Behavior on scale {
            SequentialAnimation {
                PauseAnimation { duration: 140 }
                NumberAnimation { duration: 260; easing.type: Easing.OutBack }
            }
        }
    }

    Repeater {
        model: [-1, 1]

        Picture {
            x: (root.width - width) / 2 + modelData * (root.haveMet ? 0 : 0.45 * width)
            width: root.height
            height: root.height
            name: "ui/cutlass"
            transform: Scale { origin.x: root.height / 2; xScale: -modelData }

            Behavior on x { NumberAnimation { duration: 160; easing.type: Easing.InBack } }
        }
    }

    GameText {
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height + 50
        key: "MATCHMAKING/DUEL_MATCH_STARTED"
        isTitle: true
        size: Theme.titleText
        color: Theme.chalk
        outline: "#e0000000"
        scale: root.haveMet ? 1 : 0

        Behavior on scale { NumberAnimation { duration: 260; easing.type: Easing.OutBack } }
    }
}
