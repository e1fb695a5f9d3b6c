import QtQuick
import Norvane

// One thing that VIP players have before others.
Item {
    id: root

    property string name  // of its texts
    property string picture
    property bool isTicked: false

    height: 124

    Rectangle {
        anchors.fill: parent
        radius: 28
        color: "#38000000"
        border.width: root.isTicked ? 5 : 2
        border.color: root.isTicked ? Theme.brass : "#50e3ac45"
    }

    Picture {
        x: title.isRightToLeft ? parent.width - width - 22 : 22
        y: (parent.height - height) / 2
        width: 88
        height: 88
        name: root.picture
    }

    GameText {
        id: title

        x: isRightToLeft ? 120 : 134
        y: 10
        width: parent.width - 254
        height: 54
        key: "VIP_POPUP/" + root.name
        isTitle: true
        size: Theme.bodyText
        color: "#ffe9b0"
        align: isRightToLeft ? Text.AlignRight : Text.AlignLeft
    }

    GameText {
        x: title.x
        y: 64
        width: title.width
        height: 48
        key: "VIP_POPUP/" + root.name + "_DESCRIPTION"
        size: Theme.smallText
        color: Theme.parchment
        align: title.align
    }

    Picture {
        x: title.isRightToLeft ? 22 : parent.width - width - 22
        y: (parent.height - height) / 2
        width: 80
        height: 80
        visible: root.isTicked
        name: "icons/check"

        NumberAnimation on scale {
            running: root.isTicked
            from: 2
            to: 1
            duration: 220
            easing.type: Easing.OutCubic
        }
    }
}
