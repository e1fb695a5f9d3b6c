import QtQuick
import Norvane

BasicSwitch {
    id: root

    property string leftLabel   // key paths
    property string rightLabel
    property string leftIcon
    property string rightIcon

    implicitWidth: 640
    implicitHeight: 130

    Art {
        anchors.fill: parent
        kind: "plate"
    }

    Repeater {
        model: [BasicSwitch.LEFT, BasicSwitch.RIGHT]

        ButtonExt {
            id: option

            readonly property bool isLeft: modelData === BasicSwitch.LEFT
            readonly property bool isSelected: modelData === root.currentState
            readonly property string icon: isLeft ? root.leftIcon : root.rightIcon
            readonly property real start: icon === "" ? 20 : 100

            x: isLeft ? 8 : root.width / 2
            y: 8
            width: root.width / 2 - 8
            height: root.height - 18
            onClicked: isLeft ? root.OnLeftOptionSelect() : root.OnRightOptionSelect()

            Art {
                anchors.fill: parent
                visible: option.isSelected
                kind: "button/yellow/normal"
            }

            Picture {
                x: 24
                y: (parent.height - height) / 2 - 4
                width: 68
                height: 68
                name: option.icon === "" ? "" : "icons/" + option.icon
                opacity: option.isSelected ? 1 : 0.55
            }

            GameText {
                x: option.start
                width: parent.width - option.start - 20
                height: parent.height - 10
                key: option.isLeft ? root.leftLabel : root.rightLabel
                isTitle: true
                color: option.isSelected ? Theme.chalk : Theme.parchment
                outline: option.isSelected ? "#a0000000" : "transparent"
                opacity: option.isSelected ? 1 : 0.7
            }
        }
    }
}
