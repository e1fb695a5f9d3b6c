import QtQuick
import Norvane

// Partners on the left, alone on the right; a brass-rimmed plank slides to the choice.
PlayerCountSwitch {
    id: root

    readonly property real half: (width - 12) / 2

    Art {
        anchors.fill: parent
        kind: "plate"
    }

    Art {
        x: root.currentState === BasicSwitch.LEFT ? 6 : 6 + root.half
        y: 5
        width: root.half
        height: parent.height - 12
        kind: "button/yellow/normal"

        Behavior on x {
            enabled: root.visible
            NumberAnimation { duration: 180; easing.type: Easing.OutQuad }
        }
    }

    Repeater {
        model: [{ state: BasicSwitch.LEFT, label: "GAME_BOARD/PARTNERS", icon: "friends" },
                { state: BasicSwitch.RIGHT, label: "GAME_BOARD/SOLO", icon: "solo" }]

        ButtonExt {
            id: option

            readonly property bool isChosen: root.currentState === modelData.state

            x: modelData.state === BasicSwitch.LEFT ? 6 : 6 + root.half
            width: root.half
            height: root.height
            audioClip: "none"
            onClicked: modelData.state === BasicSwitch.LEFT ? root.OnLeftOptionSelect() : root.OnRightOptionSelect()

            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                height: parent.height - 12
                spacing: 14
                opacity: option.isChosen ? 1 : 0.65

                Picture {
                    anchors.verticalCenter: parent.verticalCenter
                    width: 64
                    height: 64
                    name: "icons/" + modelData.icon
                }

                GameText {
                    width: Math.min(implicitWidth, root.half - 130)
                    height: parent.height
                    key: modelData.label
                    isTitle: true
                    size: 42
                    outline: option.isChosen ? "#a0000000" : "transparent"
                }
            }
        }
    }
}
