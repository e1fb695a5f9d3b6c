import QtQuick
import Norvane

PrivateChatInputView {
    id: root

    implicitHeight: line.implicitHeight
    textInput: line.field

    ChatInputLine {
        id: line

        anchors.fill: parent
        input: root
    }
}
