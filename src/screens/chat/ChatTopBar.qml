import QtQuick
import Norvane

// Over a conversation: the way back to the list and the way out, and what it is about.
Item {
    id: root

    property string title
    default property alias extras: corner.data

    signal backClicked
    signal exitClicked

    implicitHeight: 150

    Art {
        anchors.fill: parent
        kind: "plate"
    }

    BackButton {
        id: back

        margin: Theme.gap
        anchors.verticalCenter: parent.verticalCenter
        onClicked: root.backClicked()
    }

    Item {
        id: corner

        x: back.x + back.width - 30
        y: back.y - 12
    }

    PlainText {
        x: back.width + 2 * Theme.gap
        width: parent.width - 2 * x
        height: parent.height
        text: root.title
        size: Theme.bodyText
        wraps: true
        maximumLineCount: 2
        elide: Text.ElideRight
    }

    IconButton {
        x: back.isRightToLeft ? Theme.gap : parent.width - width - Theme.gap
        anchors.verticalCenter: parent.verticalCenter
        color: "red"
        icon: "close"
        onClicked: root.exitClicked()
    }
}
