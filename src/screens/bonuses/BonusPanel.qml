import QtQuick
import Norvane

// A board for one bonus: its name, what it is about, and when it begins anew.
Item {
    id: root

    property string title        // key paths
    property string description
    property alias timer: countDown
    default property alias content: holder.data

    Art {
        anchors.fill: parent
        kind: "panel"
    }

    GameText {
        x: isRightToLeft ? parent.width - width - 50 : 50
        y: 34
        width: parent.width - 100 - (countDown.visible ? countDown.width + 20 : 0)
        height: 64
        key: root.title
        isTitle: true
        size: Theme.headText
        color: Theme.brass
        align: isRightToLeft ? Text.AlignRight : Text.AlignLeft
    }

    CountDown {
        id: countDown

        x: about.isRightToLeft ? 44 : parent.width - width - 44
        y: 28
        visible: false
    }

    GameText {
        id: about

        x: 50
        y: 102
        width: parent.width - 100
        height: 48
        visible: root.description !== ""
        key: root.description
        size: Theme.smallText
        color: Theme.parchment
        align: isRightToLeft ? Text.AlignRight : Text.AlignLeft
    }

    Item {
        id: holder

        x: 30
        y: 160
        width: parent.width - 60
        height: parent.height - y - 30
    }
}
