import QtQuick
import Norvane

// The short way from the first online board to the training board.
ButtonExt {
    id: root

    property bool isWanted: false

    width: 300
    height: 84
    visible: opacity > 0
    opacity: isWanted ? 1 : 0

    Behavior on opacity {
        NumberAnimation { duration: 100 }
    }

    Art {
        anchors.fill: parent
        kind: "plate"
        opacity: root.isPressed ? 0.8 : 1
    }

    Picture {
        x: 16
        y: (parent.height - height) / 2 - 2
        width: 46
        height: 46
        name: "icons/back"
    }

    GameText {
        x: 70
        width: parent.width - 90
        height: parent.height - 4
        key: "TRAINING"
        size: Theme.smallText
    }
}
