import QtQuick
import Norvane

// A board for settings that belong together.
Item {
    id: root

    property string title  // key paths; without a title the rows begin at once
    property string description
    default property alias content: column.data

    width: parent.width
    height: column.y + column.height + 34

    Art {
        anchors.fill: parent
        kind: "panel"
    }

    GameText {
        x: 50
        y: 30
        width: parent.width - 100
        height: 72
        visible: root.title !== ""
        key: root.title
        isTitle: true
        size: Theme.headText
        color: Theme.brass
        align: isRightToLeft ? Text.AlignRight : Text.AlignLeft
    }

    GameText {
        x: 50
        y: 98
        width: parent.width - 100
        height: 48
        visible: root.description !== ""
        key: root.description
        size: Theme.smallText
        color: Theme.parchment
        align: isRightToLeft ? Text.AlignRight : Text.AlignLeft
    }

    Column {
        id: column

        x: 50
        y: root.title === "" ? 34 : root.description === "" ? 108 : 162
        width: parent.width - 100
        spacing: 10
    }
}
