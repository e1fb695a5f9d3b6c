import QtQuick
import Norvane

// What the winner gets.
Item {
    id: root

    property string amount

    GameText {
        y: parent.height * 0.06
        width: parent.width
        height: parent.height * 0.3
        key: "GAME_BOARD/CHANCE_TO_WIN"
        size: Theme.smallText
        color: Theme.parchment
    }

    Row {
        y: parent.height * 0.36
        height: parent.height * 0.5
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 8

        Picture {
            anchors.verticalCenter: parent.verticalCenter
            width: parent.height
            height: width
            name: "ui/coins"
        }

        PlainText {
            width: Math.min(implicitWidth, root.width - parent.height - 8)
            height: parent.height
            text: root.amount
            isTitle: true
            size: Theme.titleText
            color: "#ffd978"
            outline: "#2a1406"
        }
    }
}
