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

    IconButton {
        id: back

        x: Theme.gap
        anchors.verticalCenter: parent.verticalCenter
        icon: "back"
        onClicked: root.backClicked()
    }

    Item {
        id: corner

        x: back.x + back.width - 30
        y: back.y - 12
    }

    PlainText {
        x: back.x + back.width + Theme.gap
        width: exit.x - x - Theme.gap
        height: parent.height
        text: root.title
        size: Theme.bodyText
        wraps: true
        maximumLineCount: 2
        elide: Text.ElideRight
    }

    IconButton {
        id: exit

        anchors.right: parent.right
        anchors.rightMargin: Theme.gap
        anchors.verticalCenter: parent.verticalCenter
        color: "red"
        icon: "close"
        onClicked: root.exitClicked()
    }
}
