import QtQuick
import Norvane

FancyToggleSwitch {
    id: root

    property string leftLabel   // key paths
    property string rightLabel

    readonly property int duration: animationDurationSeconds * 1000
    readonly property bool isLeft: switchState === FancyToggleSwitch.Left

    implicitWidth: 4 * offset
    implicitHeight: 120

    onSwitchStateChanged: {
        if (isSwitching)
            pulse.restart()
    }

    Art {
        anchors.fill: parent
        kind: "plate"
    }

    Item {
        x: root.width / 2 + (root.isLeft ? -root.offset : root.offset) - width / 2
        width: root.width / 2
        height: root.height

        Behavior on x {
            enabled: root.isSwitching
            NumberAnimation { duration: root.duration; easing.type: Easing.InOutSine }
        }

        Art {
            anchors.fill: parent
            anchors.margins: 8
            kind: "button/yellow/normal"
        }

        Rectangle {
            id: glow

            anchors.fill: parent
            anchors.margins: 14
            radius: 30
            color: Theme.chalk
            opacity: 0

            SequentialAnimation {
                id: pulse

                NumberAnimation { target: glow; property: "opacity"; to: 1; duration: root.duration / 2; easing.type: Easing.InSine }
                NumberAnimation { target: glow; property: "opacity"; to: 0; duration: root.duration / 2; easing.type: Easing.OutSine }
            }
        }
    }

    Repeater {
        // Each side's caption, as it looks under the knob and beside it.
        model: [{ left: true, under: true }, { left: true, under: false }, { left: false, under: true }, { left: false, under: false }]

        GameText {
            x: (modelData.left ? 0 : root.width / 2) + 24
            width: root.width / 2 - 48
            height: root.height - 6
            key: modelData.left ? root.leftLabel : root.rightLabel
            isTitle: true
            color: modelData.under ? Theme.chalk : Theme.parchment
            outline: modelData.under ? "#a0000000" : "transparent"
            opacity: (modelData.left === root.isLeft) === modelData.under ? 1 : 0

            Behavior on opacity {
                enabled: root.isSwitching
                NumberAnimation { duration: root.duration; easing.type: Easing.InOutSine }
            }
        }
    }
}
