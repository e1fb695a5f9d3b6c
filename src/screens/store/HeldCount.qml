import QtQuick
import Norvane

// How many of a thing the player has to give, at the corner of its card.
Rectangle {
    property int held: 0

    x: parent.width - width - 8
    y: -8
    width: Math.max(height, count.implicitWidth + 30)
    height: 64
    radius: 32
    color: held > 0 ? Theme.good : Theme.wood
    border.width: 4
    border.color: Theme.brass

    PlainText {
        id: count

        anchors.fill: parent
        text: parent.held
        size: Theme.bodyText
    }
}
