import QtQuick
import Norvane

// One of the first three, on the tournament's card.
LeaderboardItemView {
    id: root

    property string score

    height: 160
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
        y: 14
        width: 130
        hasName: false
        hasStatus: false
        hasLevel: false
    }

    Picture {
        x: 96
        y: 90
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
        x: 156
        y: 22
        width: parent.width - x - 14
        height: 50
        text: portrait.username
        size: 30
        minimumPixelSize: 24
        horizontalAlignment: Text.AlignLeft
    }

    PlainText {
        x: 166
        y: 82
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
