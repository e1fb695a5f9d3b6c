import QtQuick
import Norvane

// One place of a ranking. The first three stand on broader rows.
LeaderboardItemView {
    id: root

    property string score
    property string tab: "richest"
    property bool isPodium: rank > 0 && rank < 4
    readonly property var colors: isMe ? ["#4f9fd0", "#1d5676"] : rank === 1 ? ["#d99a2b", "#7c4a10"]
        : rank === 2 ? ["#8f98a5", "#4b525d"] : rank === 3 ? ["#a86436", "#5c2f14"] : ["#6b4225", "#3d2211"]

    width: 1000
    height: isPodium ? 201 : 144
    avatar: portrait

    Rectangle {
        anchors.fill: parent
        anchors.margins: 4
        radius: 30
        border.width: 4
        border.color: root.isMe || root.isPodium ? Theme.brass : "#8a5a2c"
        gradient: Gradient {
            GradientStop { position: 0; color: root.colors[0] }
            GradientStop { position: 1; color: root.colors[1] }
        }
    }

    Picture {
        x: 20
        y: (parent.height - height) / 2 + 4
        width: 130
        height: 130
        visible: root.isPodium
        name: root.isPodium ? "ui/medal-" + root.rank : ""
    }

    PlainText {
        x: 10
        y: root.isPodium ? (parent.height - 130) / 2 + 18 : 0
        width: 150
        height: root.isPodium ? 80 : parent.height
        text: root.writtenRank
        isTitle: true
        size: root.isPodium ? 58 : 48
        minimumPixelSize: 20
        color: root.isPodium ? Theme.ink : Theme.chalk
    }

    PlayerAvatar {
        id: portrait

        x: 164
        y: (parent.height - height) / 2
        width: root.isPodium ? 150 : 112
        hasName: false
        hasStatus: false
    }

    PlainText {
        x: portrait.x + portrait.width + 26
        width: 634 - x
        height: parent.height
        text: portrait.username
        size: root.isPodium ? 46 : 40
        minimumPixelSize: size * 0.55
        horizontalAlignment: Text.AlignLeft
        outline: "#a0140a04"
    }

    Picture {
        x: 648
        y: (parent.height - height) / 2
        width: 60
        height: 60
        name: root.tab === "tournament" ? "icons/trophy" : root.tab === "likes" ? "icons/heart" : "ui/coin"
    }

    PlainText {
        x: 716
        width: 240
        height: parent.height
        text: root.score
        isTitle: true
        size: root.isPodium ? 46 : 42
        color: "#ffe9b0"
        outline: "#a0140a04"
        horizontalAlignment: Text.AlignLeft
    }

    ButtonExt {
        anchors.fill: parent
        onClicked: root.Open()
    }
}
