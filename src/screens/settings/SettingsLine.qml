import QtQuick
import Norvane

// A setting with its name, perhaps a word of explanation, and at the end of the line whatever changes it.
Item {
    id: root

    property string icon
    property string label  // key paths
    property string info
    property real endWidth: end.childrenRect.width
    readonly property alias isRightToLeft: name.isRightToLeft
    readonly property real start: icon === "" ? 0 : 96
    default property alias control: end.data

    width: parent.width
    height: info === "" ? 116 : 136

    Picture {
        x: root.isRightToLeft ? parent.width - width : 0
        width: 72
        height: 72
        anchors.verticalCenter: parent.verticalCenter
        name: root.icon === "" ? "" : "icons/" + root.icon
    }

    GameText {
        id: name

        x: isRightToLeft ? root.endWidth + 30 : root.start
        y: root.info === "" ? 0 : 10
        width: parent.width - root.start - root.endWidth - 30
        height: root.info === "" ? parent.height : 64
        key: root.label
        align: isRightToLeft ? Text.AlignRight : Text.AlignLeft
    }

    GameText {
        x: name.x
        y: 72
        width: name.width
        height: 50
        visible: root.info !== ""
        key: root.info
        size: 32
        color: Theme.parchment
        opacity: 0.8
        align: name.align
    }

    Item {
        id: end

        x: root.isRightToLeft ? 0 : parent.width - width
        width: root.endWidth
        height: parent.height
    }
}
