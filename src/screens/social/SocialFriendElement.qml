import QtQuick
import Norvane

// A friend: a whole line, which leads to his profile.
SocialElementView {
    id: root

    default property alias extras: end.data

    implicitHeight: 172
    avatar: portrait

    Art {
        anchors.fill: parent
        anchors.bottomMargin: 12
        kind: "plate"
        opacity: tap.isPressed ? 0.75 : 1
    }

    ButtonExt {
        id: tap

        anchors.fill: parent
        onClicked: root.OpenProfile()
    }

    PlayerAvatar {
        id: portrait

        x: 26
        y: 12
        width: 136
        hasName: false
    }

    PlainText {
        x: portrait.x + portrait.width + 34
        width: root.width - x - end.width - 56
        height: parent.height - 12
        horizontalAlignment: Text.AlignLeft  // beside his face, in whichever letters
        text: root.username
        size: Theme.headText
    }

    Row {
        id: end

        anchors.right: parent.right
        anchors.rightMargin: 34
        anchors.verticalCenter: parent.verticalCenter
        anchors.verticalCenterOffset: -6
        spacing: Theme.gap
    }
}
