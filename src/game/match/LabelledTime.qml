import QtQuick
import Norvane

// "Time spent 00:12"; in Arabic the time stands on the other side.
Row {
    property string label
    property string time

    anchors.horizontalCenter: parent.horizontalCenter
    spacing: 20
    layoutDirection: name.isRightToLeft ? Qt.RightToLeft : Qt.LeftToRight

    GameText {
        id: name

        key: parent.label
        color: Theme.parchment
    }

    PlainText {
        text: parent.time
        isTitle: true
    }
}
