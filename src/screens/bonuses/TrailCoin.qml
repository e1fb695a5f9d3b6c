import QtQuick
import Norvane

// One coin of the trail, with what it is worth.
ButtonExt {
    id: root

    property var coin: ({})
    property bool hasAdvert: false
    readonly property bool isReady: coin.state === "ready"
    readonly property bool isClaimed: coin.state === "claimed"

    width: 200
    height: 210

    LightAnimation {
        anchors.centerIn: disc
        width: 300
        height: 300
        visible: root.isReady
    }

    Picture {
        id: disc

        anchors.horizontalCenter: parent.horizontalCenter
        y: 75 - height / 2
        width: Math.min(150, root.width)
        height: width
        name: "ui/coin"
        opacity: root.isReady ? 1 : root.isClaimed ? 0.45 : 0.6
        scale: root.isPressed ? 0.92 : root.isReady ? 1 : 0.78

        SequentialAnimation on rotation {
            running: root.isReady && Graphics.isLively
            loops: Animation.Infinite
            alwaysRunToEnd: true

            PauseAnimation { duration: 1600 }
            NumberAnimation { to: 12; duration: 90 }
            NumberAnimation { to: -12; duration: 180 }
            NumberAnimation { to: 0; duration: 90 }
        }
    }

    Picture {
        anchors.centerIn: disc
        width: 90
        height: 90
        visible: root.isClaimed
        name: "icons/check"
    }

    Picture {
        x: disc.x + disc.width - 40
        y: 96
        width: 56
        height: 56
        visible: root.isReady && root.hasAdvert
        name: "icons/play"
    }

    PlainText {
        y: 152
        width: parent.width
        height: 56
        text: root.coin.amount ?? ""
        isTitle: true
        size: Theme.headText
        color: root.isReady ? "#ffe9b0" : Theme.parchment
        opacity: root.isClaimed ? 0.6 : 1
        outline: "#80000000"
    }
}
