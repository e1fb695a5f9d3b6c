import QtQuick
import Norvane

// One of the first three, on the tournament's card.
LeaderboardItemView {
    id: root

    property string score

    height: 190
    avatar: portrait

    Rectangle {
        anchors.fill: parent
        radius: 30
        color: root.isMe ? "#a01d5676" : "#80140a04"
        border.width: 3
        border.color: "#a0e3ac45"
    }

    PlayerAvatar {
        id: portrait

        x: 14
        y: 56
        width: 126
        hasName: false
        hasStatus: false
        hasLevel: false
    }

    Picture {
        x: 94
        y: 122
        width: 64
        height: 64
        name: "ui/medal-" + Math.max(1, root.rank)

        PlainText {
            width: parent.width
            height: 50
            text: root.writtenRank
            isTitle: true
            size: 30
            color: Theme.ink
        }
    }

    PlainText {
        x: 16
        y: 8
        width: parent.width - 32
        height: 48
        text: portrait.username
        size: 36
        minimumPixelSize: 26
    }

    PlainText {
        x: 166
        y: 92
        width: parent.width - x - 14
        height: 56
        text: root.score
        isTitle: true
        size: 42
        color: "#ffe9b0"
        horizontalAlignment: Text.AlignLeft
    }

    ButtonExt {
        anchors.fill: parent
        onClicked: root.Open()
    }
}
