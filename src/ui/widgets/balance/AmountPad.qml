import QtQuick
import Norvane

// Hangs below what it was made for, and keeps to the screen.
CurrencyPad {
    id: root

    readonly property color face: isPositive ? Theme.good : Theme.danger

    width: label.implicitWidth + 56
    height: 76
    x: parent ? Math.min((parent.width - width) / 2, canvas.width - 12 - width - parent.mapToItem(canvas, 0, 0).x) : 0
    y: parent ? parent.height + 10 : 0
    z: 100
    opacity: alpha

    Rectangle {
        y: 5
        width: parent.width
        height: parent.height
        radius: 24
        color: Qt.darker(root.face, 2.2)
    }

    Rectangle {
        anchors.fill: parent
        radius: 24
        border.width: 4
        border.color: Theme.brass
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.lighter(root.face, 1.25) }
            GradientStop { position: 1; color: Qt.darker(root.face, 1.2) }
        }
    }

    PlainText {
        id: label

        anchors.centerIn: parent
        text: root.amount
        size: Theme.bodyText
        scale: root.amountScale
        outline: "#80000000"
    }
}
