import QtQuick
import Norvane

// VIP days on their way to somebody else. It keeps no taps from what lies behind.
Item {
    id: root

    property string time

    function play() {
        show.restart()
    }

    visible: opacity > 0
    opacity: 0

    SequentialAnimation {
        id: show

        PropertyAction { target: seal; property: "scale"; value: 0 }
        ParallelAnimation {
            NumberAnimation { target: root; property: "opacity"; to: 1; duration: 250 }
            NumberAnimation { target: seal; property: "scale"; to: 1; duration: 600; easing.type: Easing.OutBack }
        }
        PauseAnimation { duration: 2200 }
        NumberAnimation { target: root; property: "opacity"; to: 0; duration: 400 }
    }

    Rectangle {
        anchors.fill: parent
        color: Theme.shade
    }

    LightAnimation {
        anchors.centerIn: parent
        width: 1000
        height: 1000
    }

    VipLogo {
        id: seal

        anchors.centerIn: parent
        width: 420
        height: 420
    }

    PlainText {
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height / 2 + 230
        height: 110
        text: root.time
        isTitle: true
        size: Theme.hugeText
        color: "#ffe9b0"
        outline: "#5a2f14"
    }
}
