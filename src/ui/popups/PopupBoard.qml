import QtQuick
import Norvane

// The wooden board of a modal and the button that closes it. Below its title is the room for what it is about; without
// a title the whole board is.
Item {
    id: root

    default property alias content: room.data
    property string title  // a key path
    property string icon  // a picture beside the title

    property real neededHeight: 1900

    readonly property bool hasTitle: title !== ""

    signal closed

    x: (parent.width - width) / 2
    y: (parent.height - height) / 2
    width: 1020
    height: Math.min(parent.height - 120, neededHeight)

    MouseArea {
        anchors.fill: parent
    }

    Art {
        anchors.fill: parent
        kind: "panel"
    }

    Picture {
        x: 56
        y: 44
        width: 100
        height: 100
        name: root.icon
    }

    GameText {
        x: 170
        y: 44
        width: parent.width - 340
        height: 100
        visible: root.hasTitle
        key: root.title
        isTitle: true
        size: Theme.titleText
        outline: "#c0140a04"
    }

    Item {
        id: room

        anchors.fill: parent
        anchors.margins: root.hasTitle ? 44 : 0
        anchors.topMargin: root.hasTitle ? 176 : 0
    }

    IconButton {
        x: parent.width - width - (root.hasTitle ? 50 : 24)
        y: root.hasTitle ? 40 : 24
        color: "red"
        icon: "close"
        onClicked: root.closed()
    }
}
