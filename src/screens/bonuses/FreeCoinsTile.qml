import QtQuick
import Norvane

FreeCoinsTileView {
    id: root

    implicitWidth: 300
    implicitHeight: 150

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
        id: chest

        x: 10
        y: -14
        width: 140
        height: 140
        name: "bonuses/chest-" + (root.isReady ? "open-" : "") + "4"

        SequentialAnimation on rotation {
            running: root.isReady
            loops: Animation.Infinite

            PauseAnimation { duration: 5000 }
            NumberAnimation { to: 7; duration: 80 }
            NumberAnimation { to: -7; duration: 160 }
            NumberAnimation { to: 0; duration: 80 }
        }
    }

    GameText {
        x: 150
        y: 16
        width: parent.width - x - 16
        height: 56
        key: "TOP_BAR/FREE_COINS"
        isTitle: true
        size: Theme.smallText
    }

    GameText {
        x: 150
        y: 74
        width: parent.width - x - 16
        height: 56
        visible: root.isReady
        key: "BUTTON/OPEN"
        isTitle: true
        color: "#ffe9b0"
    }

    PlainText {
        x: 150
        y: 74
        width: parent.width - x - 16
        height: 56
        visible: !root.isReady
        text: root.timeLeft
        color: "#ffe9b0"
    }
}
