import QtQuick
import Norvane

// A page of the settings: what it is about, the way back, and a long sheet to scroll through.
Item {
    id: root

    property string title  // a key path
    property bool scrolls: true
    default property alias content: column.data
    readonly property real begin: 200

    signal goBack

    anchors.fill: parent

    Art {
        anchors.fill: parent
        kind: "room/lobby"
    }

    MouseArea {
        anchors.fill: parent
    }

    ScrollArea {
        x: 40
        y: root.begin
        width: parent.width - 50
        height: parent.height - y
        visible: root.scrolls

        Column {
            id: column

            width: root.width - 80
            spacing: Theme.gap
            bottomPadding: 60
        }
    }

    BackButton {
        y: 48
        onClicked: root.goBack()
    }

    ShapedTitle {
        x: 170
        y: 40
        width: parent.width - 340
        height: 130
        label: root.title
        size: 72
    }
}
