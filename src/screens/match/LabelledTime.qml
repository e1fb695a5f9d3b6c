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

        height: 54
        key: parent.label
        color: Theme.parchment
    }

    PlainText {
        height: 54
        text: parent.time
        isTitle: true
    }
}
