import QtQuick
import Norvane

TournamentRewardItem {
    id: root

    width: 1000
    height: 400
    coins: amount
    opacity: 0

    NumberAnimation on opacity { to: 1; duration: 600 }
    NumberAnimation { target: root; property: "opacity"; running: root.isLeaving; to: 0; duration: 500 }

    Art {
        anchors.fill: parent
        kind: "sheet"
    }

    ButtonExt {
        anchors.fill: parent
        onClicked: root.CollectReward()
    }

    Picture {
        x: 60
        y: 54
        width: 260
        height: 260
        name: root.place < 4 ? "ui/medal-" + Math.max(1, root.place) : "ui/medal"

        PlainText {
            y: 48
            width: parent.width
            height: 110
            text: root.place
            isTitle: true
            size: root.place < 10 ? 104 : 74
            color: Theme.ink
        }
    }

    GameText {
        x: 60
        y: 314
        width: 260
        height: 44
        key: "TOURNAMENTS/PLACE"
        size: 34
        color: Theme.fadedInk
    }

    GameText {
        x: 340
        y: 40
        width: 590
        height: 46
        key: "TOURNAMENTS/TOURNAMENT_REWARD"
        size: 34
        color: Theme.fadedInk
    }

    PlainText {
        x: 340
        y: 84
        width: 590
        height: 76
        text: root.title
        isTitle: true
        size: 56
        color: Theme.ink
    }

    PlainText {
        x: 340
        y: 158
        width: 590
        height: 42
        text: root.date
        size: 32
        color: Theme.fadedInk
    }

    Row {
        id: amount

        x: 350
        y: 222
        height: 110
        spacing: 10

        Picture {
            anchors.verticalCenter: parent.verticalCenter
            width: 96
            height: 96
            name: "ui/coins"
        }

        PlainText {
            width: 180
            height: parent.height
            text: root.amount
            isTitle: true
            size: 58
            color: "#8a4a10"
            horizontalAlignment: Text.AlignLeft
        }
    }

    WoodButton {
        x: 650
        y: 216
        width: 290
        height: 126
        label: "BUTTON/COLLECT"
        isOn: root.canCollect
        onClicked: root.CollectReward()
    }
}
