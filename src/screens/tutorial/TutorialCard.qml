import QtQuick
import Norvane

// A game that can be learnt: how it looks, how it goes, and the way in.
Item {
    id: root

    property string mode      // as in the texts' keys
    property var tiles: []    // {id, x, y, angle}; without an id face down
    property string sign: ""  // a picture over them
    property bool isOn: true

    signal chosen

    height: 448

    Art {
        anchors.fill: parent
        kind: "panel"
    }

    Item {
        id: still

        x: name.isRightToLeft ? parent.width - width - 50 : 50
        y: 44
        width: 220
        height: parent.height - 88

        Repeater {
            model: root.tiles

            Art {
                x: modelData.x
                y: modelData.y
                width: 72
                height: 144
                rotation: modelData.angle
                kind: "tile/" + modelData.id
            }
        }

        Picture {
            x: 140
            y: 236
            width: 100
            height: 100
            name: root.sign
        }
    }

    Item {
        x: name.isRightToLeft ? 50 : 320
        y: 36
        width: parent.width - 370
        height: parent.height - 72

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
            y: 68
            width: parent.width
            height: 50
            key: "TUTORIAL_PICKER/PICK_" + root.mode
            size: Theme.smallText + 4
            align: name.align
        }

        GameText {
            y: 122
            width: parent.width
            height: 136
            key: "TUTORIAL_PICKER/PICK_" + root.mode + "_DESCRIPTION"
            size: Theme.smallText
            wraps: true
            align: name.align
            color: Theme.parchment
        }

        WoodButton {
            y: parent.height - height
            width: parent.width
            height: 106
            size: 44
            label: "TUTORIAL_PICKER/PICK_" + root.mode + "_PLAY"
            isOn: root.isOn
            onClicked: root.chosen()
        }
    }
}
