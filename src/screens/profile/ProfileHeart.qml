import QtQuick
import Norvane

// How many have liked a player; a heart that can be given, or only looked at.
ButtonExt {
    id: root

    property string likes
    property bool isLiked: true
    property alias heart: heart

    width: 150
    height: 150
    audioClip: "none"

    function shake() {
        shaking.restart()
    }

    onIsLikedChanged: {
        if (isLiked)
            beat.restart()
    }

    Picture {
        id: heart

        x: (parent.width - width) / 2
        width: 110
        height: 110
        name: root.isLiked ? "icons/heart" : "icons/heart-empty"

        NumberAnimation on scale {
            id: beat

            running: false
            from: 0.5
            to: 1
            duration: 350
            easing.type: Easing.OutBack
            easing.overshoot: 3
        }

        SequentialAnimation on rotation {
            id: shaking

            running: false
            loops: 3

            NumberAnimation { to: 14; duration: 60 }
            NumberAnimation { to: -14; duration: 120 }
            NumberAnimation { to: 0; duration: 60 }
        }
    }

    PlainText {
        y: 104
        width: parent.width
        height: 46
        text: root.likes
        size: Theme.smallText
        outline: "#a0000000"
    }
}
