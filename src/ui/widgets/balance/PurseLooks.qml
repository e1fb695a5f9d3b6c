import QtQuick
import Norvane

// How a balance looks: its currency in front of a plate with the amount. It grows with the number.
Item {
    id: root

    property string picture
    property string tag
    property alias amountText: amount
    property alias button: tap

    implicitWidth: 118 + Math.max(90, amount.implicitWidth) + 36
    implicitHeight: 104

    Art {
        x: 38
        y: 12
        width: parent.width - x
        height: parent.height - 18
        kind: "plate"
        opacity: tap.isPressed ? 0.8 : 1
    }

    Picture {
        width: 104
        height: 104
        name: root.picture
        scale: tap.isPressed ? 0.93 : 1
    }

    GameText {
        id: amount

        objectName: root.tag
        x: 112
        y: 14
        width: parent.width - x - 30
        height: parent.height - 26
        size: Theme.headText
        color: "#ffe9b0"
    }

    ButtonExt {
        id: tap

        anchors.fill: parent
    }
}
