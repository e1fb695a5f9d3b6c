import QtQuick
import Norvane

FreeCoinsTileView {
    id: root

    width: 300
    height: 84

    ButtonExt {
        id: tap

        anchors.fill: parent
        onClicked: root.Open()
    }

    Art {
        anchors.fill: parent
        kind: "plate"
        opacity: tap.isPressed ? 0.8 : 1
    }

    Picture {
        x: 4
        y: parent.height - height + 4
        width: 100
        height: 100
        name: root.isReady ? "bonuses/chest-open-4" : "bonuses/chest-4"

        SequentialAnimation on rotation {
            running: root.isReady && root.visible && Graphics.isLively
            loops: 5
            alwaysRunToEnd: true

            PauseAnimation { duration: 4000 }
            NumberAnimation { to: 7; duration: 80 }
            NumberAnimation { to: -7; duration: 160 }
            NumberAnimation { to: 0; duration: 80 }
        }
    }

    GameText {
        x: 106
        y: 6
        width: parent.width - x - 18
        height: parent.height / 2 - 8
        key: "TOP_BAR/FREE_COINS"
        size: 30
        color: Theme.parchment
    }

    GameText {
        id: open

        x: 106
        y: parent.height / 2 - 4
        width: parent.width - x - 18
        height: parent.height / 2 - 4
        visible: root.isReady
        key: "BUTTON/OPEN"
        isTitle: true
        size: Theme.smallText
        color: "#ffe9b0"
    }

    PlainText {
        x: open.x
        y: open.y
        width: open.width
        height: open.height
        visible: !root.isReady
        text: root.timeLeft
        size: Theme.smallText
        color: "#ffe9b0"
    }
}
