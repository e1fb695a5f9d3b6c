import QtQuick
import Norvane

// A button's face with a price on it, in chips unless it has no picture.
Item {
    id: root

    required property ButtonExt button
    property string amount
    property string color: "green"
    property string picture: "ui/coin"

    WoodFace {
        button: root.button
        color: root.color
        text: root.amount
        textStart: root.picture === "" ? 34 : 120
    }

    Picture {
        x: 30
        y: (parent.height - height) / 2 - (root.button.isPressed ? 0 : 10)
        width: 78
        height: 78
        name: root.picture
    }
}
