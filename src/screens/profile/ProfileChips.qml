import QtQuick
import Norvane

// What a player owns.
Item {
    id: root

    property string chips
    property alias amount: number

    width: 78 + Math.max(120, number.implicitWidth) + 34
    height: 78

    Art {
        x: 30
        width: parent.width - x
        height: parent.height
        kind: "plate"
    }

    Picture {
        width: 78
        height: 78
        name: "ui/coin"
    }

    PlainText {
        id: number

        x: 86
        width: parent.width - x - 20
        height: parent.height - 4
        text: root.chips
        color: "#ffe9b0"
    }
}
