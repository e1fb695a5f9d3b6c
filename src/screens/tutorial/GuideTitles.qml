import QtQuick
import Norvane

// The opening: what will be played, and what comes first.
Item {
    id: root

    property int shown: 0

    width: 860
    height: 560

    Art {
        width: parent.width
        height: 360
        kind: "panel"
        scale: root.shown > 0 ? 1 : 0.7
        opacity: root.shown > 0 ? 1 : 0
        visible: opacity > 0

        Behavior on scale { NumberAnimation { duration: 300; easing.type: Easing.OutBack } }
        Behavior on opacity { NumberAnimation { duration: 200 } }

        GameText {
            x: 60
            y: 50
            width: parent.width - 120
            height: 90
            key: "TUTORIAL/LETS_PLAY"
            isTitle: true
            size: Theme.titleText
        }

        GameText {
            x: 60
            y: 140
            width: parent.width - 120
            height: 160
            key: "TUTORIAL/DOMINOES"
            isTitle: true
            size: 130
            color: Theme.brass
            outline: "#c0000000"
        }
    }

    Art {
        x: 90
        y: 400
        width: parent.width - 180
        height: 130
        kind: "plate"
        scale: root.shown > 1 ? 1 : 0.7
        opacity: root.shown > 1 ? 1 : 0
        visible: opacity > 0

        Behavior on scale { NumberAnimation { duration: 300; easing.type: Easing.OutBack } }
        Behavior on opacity { NumberAnimation { duration: 200 } }

        GameText {
            anchors.fill: parent
            anchors.margins: 24
            key: "TUTORIAL/THE_BASICS"
            size: Theme.headText
        }
    }
}
