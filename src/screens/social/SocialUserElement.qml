import QtQuick
import Norvane

// A player's card among many.
SocialElementView {
    id: root

    avatar: portrait

    // Fades in, after so many others.
    function appear(place) {
        opacity = 0;
        pause.duration = 20 * place;
        appearing.restart();
    }

    SequentialAnimation {
        id: appearing

        PauseAnimation { id: pause }
        NumberAnimation { target: root; property: "opacity"; to: 1; duration: 250 }
    }

    Art {
        anchors.fill: parent
        anchors.margins: 8
        kind: "plate"
        opacity: tap.isPressed ? 0.75 : 1
    }

    PlayerAvatar {
        id: portrait

        anchors.horizontalCenter: parent.horizontalCenter
        y: 30
        width: parent.width * 0.68
        hasName: false
    }

    PlainText {
        x: 24
        y: portrait.y + portrait.width
        width: parent.width - 48
        height: 60
        text: root.username
        size: 38
        minimumPixelSize: 26
    }

    ButtonExt {
        id: tap

        anchors.fill: parent
        onClicked: root.OpenProfile()
    }
}
