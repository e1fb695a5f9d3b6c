import QtQuick
import Norvane

// Two cutlasses that are held apart, and strike each other when the duel begins.
Item {
    id: root

    property bool haveMet: false

    width: 420
    height: 200

    Repeater {
        model: [-1, 1]

        Picture {
            x: root.width / 2 - width / 2 + modelData * (root.haveMet ? 0 : 90)
            width: 200
            height: 200
            name: "ui/cutlass"
            transform: Scale { origin.x: 100; xScale: -modelData }

            Behavior on x { NumberAnimation { duration: 160; easing.type: Easing.InBack } }
        }
    }

    GameText {
        anchors.centerIn: parent
        key: "MATCHMAKING/DUEL_MATCH_STARTED"
        isTitle: true
        size: Theme.titleText
        color: Theme.brass
        outline: "#e0000000"
        scale: root.haveMet ? 1 : 0.3
        opacity: root.haveMet ? 1 : 0

        Behavior on scale { NumberAnimation { duration: 260; easing.type: Easing.OutBack } }
    }
}
