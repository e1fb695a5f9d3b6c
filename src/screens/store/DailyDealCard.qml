import QtQuick
import Norvane

// The offer of the day, with what one gets more than usual.
ButtonExt {
    id: root

    property var deal: ({})

    implicitWidth: 1006
    implicitHeight: 330

    Art {
        anchors.fill: parent
        kind: "panel/a0b83323/30b83323"
    }

    LightAnimation {
        anchors.centerIn: pile
        width: 330
        height: 330
    }

    Picture {
        id: pile

        x: 60
        y: (parent.height - height) / 2
        width: 230
        height: 230
        scale: root.isPressed ? 0.95 : 1
        name: root.deal.picture ?? ""
    }

    GameText {
        x: 330
        y: 30
        width: parent.width - x - 50
        height: 70
        key: "STORE/DAILY_DEAL_TITLE"
        isTitle: true
        size: Theme.headText
        color: Theme.brass
        outline: "#80000000"
    }

    Column {
        x: 330
        y: 112
        width: 300

        Item {
            width: parent.width
            height: 60

            PlainText {
                id: before

                anchors.centerIn: parent
                height: parent.height
                text: root.deal.oldAmount ?? ""
                size: Theme.bodyText
                color: Theme.parchment
            }

            Rectangle {
                anchors.centerIn: before
                width: before.width + 20
                height: 6
                radius: 3
                rotation: -6
                color: Theme.danger
            }
        }

        PlainText {
            width: parent.width
            height: 100
            text: root.deal.amount ?? ""
            isTitle: true
            size: Theme.titleText
            color: "#ffe9b0"
            outline: "#80000000"
        }
    }

    PriceFace {
        x: parent.width - width - 44
        y: 146
        width: 310
        height: 120
        button: root
        picture: root.deal.isPaidWithChips ? "ui/coin" : ""
        amount: root.deal.price ?? ""
    }
}
