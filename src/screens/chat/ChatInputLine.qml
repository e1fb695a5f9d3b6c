import QtQuick
import Norvane

Item {
    id: root

    required property ChatInputView input
    readonly property alias field: field

    implicitHeight: 150

    Art {
        anchors.fill: parent
        kind: "plate"
    }

    InputField {
        id: field

        x: Theme.gap
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width - send.width - 3 * Theme.gap
        height: Theme.touch
        enabled: root.input.isInteractable
        opacity: enabled ? 1 : 0.7
        companion: send
        placeholder: hint.text
        inputMethodHints: Qt.ImhNoPredictiveText
        onIsOutlinedChanged: if (isOutlined) root.input.focused()

        LocalizedTMP {
            id: hint

            key: "PRIVATE_CHAT/TYPE_HERE"
        }
    }

    IconButton {
        id: send

        anchors.right: parent.right
        anchors.rightMargin: Theme.gap
        anchors.verticalCenter: parent.verticalCenter
        enabled: root.input.isInteractable
        isOn: root.input.isInteractable
        color: "green"
        icon: "send"
        audioClip: "none"
        onClicked: root.input.SubmitMessage(true)
    }
}
