import QtQuick
import Norvane

CashbackButton {
    id: root

    implicitWidth: 118
    onPlayed: state => {
        saving.stop()
        joy.stop()
        saving.loops = state
        saving.start()
        if (state === 3)
            joy.start()
    }

    LobbyButtonLooks {
        button: root
        label: "TOP_BAR/PIGGY_BANK"
        badge: root.isReady ? "!" : ""

        // Falls in from above: the fuller, the more of them.
        Picture {
            id: coin

            x: 34
            width: 40
            height: 40
            opacity: 0
            name: "ui/coin"
        }

        Picture {
            id: bank

            anchors.fill: parent
            anchors.margins: -4
            transformOrigin: Item.Bottom
            name: root.isArabic ? "ui/money-jar" : "ui/piggy-bank"
        }
    }

    SequentialAnimation {
        id: saving

        PropertyAction { target: coin; property: "opacity"; value: 1 }
        NumberAnimation { target: coin; property: "y"; from: -34; to: 34; duration: 320; easing.type: Easing.InQuad }
        PropertyAction { target: coin; property: "opacity"; value: 0 }
        NumberAnimation { target: bank; property: "scale"; to: 1.1; duration: 90; easing.type: Easing.OutQuad }
        NumberAnimation { target: bank; property: "scale"; to: 1; duration: 160; easing.type: Easing.OutBack }
    }

    SequentialAnimation {
        id: joy

        loops: 4

        NumberAnimation { target: bank; property: "rotation"; to: 9; duration: 90; easing.type: Easing.OutSine }
        NumberAnimation { target: bank; property: "rotation"; to: -9; duration: 180; easing.type: Easing.InOutSine }
        NumberAnimation { target: bank; property: "rotation"; to: 0; duration: 90; easing.type: Easing.InSine }
    }
}
