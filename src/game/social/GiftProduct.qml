import QtQuick
import Norvane

// A gift on the shelf, with its price.
ButtonExt {
    id: root

    property var gift

    width: 190
    height: 232
    scale: isPressed ? 0.95 : 1

    Rectangle {
        x: 6
        y: 4
        width: parent.width - 12
        height: parent.height - 12
        radius: 26
        color: "#38805020"
        border.width: 3
        border.color: Theme.fadedInk
        opacity: root.gift.isAffordable ? 1 : 0.7
    }

    Picture {
        x: 42
        y: 12
        width: 106
        height: 106
        name: "gifts/" + root.gift.id + "_icon"
        opacity: root.gift.isAffordable ? 1 : 0.7
    }

    PlainText {
        x: 14
        y: 118
        width: parent.width - 28
        height: 42
        text: root.gift.label
        color: Theme.ink
        size: 32
        opacity: root.gift.isAffordable ? 1 : 0.7
    }

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 164
        spacing: 8
        opacity: root.gift.isAffordable ? 1 : 0.3

        Picture { width: 42; height: 42; name: "ui/coin" }
        PlainText {
            width: Math.min(implicitWidth, 112)
            height: 42
            text: root.gift.price
            isTitle: true
            color: Theme.ink
            size: 36
        }
    }
}
