import QtQuick
import Norvane

// A game that can be learnt: how it looks, how it goes, and the way in.
Item {
    id: root

    property string mode      // as in the texts' keys
    property var tiles: []    // {id, x, y, angle}, from the middle in tile widths; without an id face down
    property real tileWidth: 72
    property bool isOn: true

    signal chosen

    height: 418

    Art {
        anchors.fill: parent
        kind: "panel"
    }

    Item {
        id: still

        x: name.isRightToLeft ? parent.width - width - 56 : 56
        y: 36
        width: 230
        height: parent.height - 72

        Repeater {
            model: root.tiles

            Art {
                x: still.width / 2 + modelData.x * width - width / 2
                y: still.height / 2 + modelData.y * width - height / 2
                width: root.tileWidth
                height: 2 * width
                rotation: modelData.angle
                kind: "tile/" + modelData.id
            }
        }
    }

    Item {
        x: name.isRightToLeft ? 50 : 320
        y: 32
        width: parent.width - 370
        height: parent.height - 62

        GameText {
            id: name

            width: parent.width
            height: 70
            key: root.mode
            isTitle: true
            size: Theme.headText
            color: Theme.brass
            align: isRightToLeft ? Text.AlignRight : Text.AlignLeft
        }

        GameText {
            y: 62
            width: parent.width
            height: 50
            key: "TUTORIAL_PICKER/PICK_" + root.mode
            size: Theme.smallText + 4
            align: name.align
        }

        GameText {
            y: 112
            width: parent.width
            height: 132
            key: "TUTORIAL_PICKER/PICK_" + root.mode + "_DESCRIPTION"
            size: Theme.smallText
            wraps: true
            align: name.align
            color: Theme.parchment
        }

        WoodButton {
            y: parent.height - height
            width: parent.width
            height: 104
            size: 44
            label: "TUTORIAL_PICKER/PICK_" + root.mode + "_PLAY"
            isOn: root.isOn
            onClicked: root.chosen()
        }
    }
}
