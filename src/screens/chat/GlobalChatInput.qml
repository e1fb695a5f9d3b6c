import QtQuick
import Norvane

GlobalChatInputView {
    id: root

    implicitHeight: line.implicitHeight
    textInput: line.field

    ChatInputLine {
        id: line

        anchors.fill: parent
        input: root
    }

    // Where he cannot write, a tap tells why.
    ButtonExt {
        anchors.fill: parent
        visible: !root.isInteractable
        onClicked: root.ExplainRequirements()
    }
}
