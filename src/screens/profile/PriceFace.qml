import QtQuick
import Norvane

// A button's face with an amount of chips on it.
Item {
    id: root

    required property ButtonExt button
    property string amount
    property string color: "green"

    WoodFace {
        anchors.fill: parent
        button: root.button
        color: root.color
        text: root.amount
        textStart: 120
    }

    Picture {
        x: 30
        y: (parent.height - height) / 2 - (root.button.isPressed ? 0 : 10)
        width: 78
        height: 78
        name: "ui/coin"
    }
}
