import QtQuick
import Norvane

EditUsernameView {
    id: root

    readonly property bool isFieldShown: isEditing || field.isMessageShown

    textInput: field
    z: field.isMessageShown ? 1 : 0

    PlainText {
        visible: !root.isFieldShown
        width: Math.min(implicitWidth, root.width - (rename.visible ? rename.width + 12 : 0))
        height: root.height
        horizontalAlignment: Text.AlignLeft
        text: root.username
        size: Theme.titleText

        ButtonExt {
            id: rename

            x: parent.width + 12
            y: (parent.height - height) / 2
            width: 84
            height: 84
            visible: root.canRename
            isOn: root.isOn
            onClicked: root.RenameUsername()

            Picture {
                anchors.fill: parent
                anchors.margins: 10
                name: "icons/edit"
                scale: parent.isPressed ? 0.85 : 1
                opacity: root.isOn ? 1 : 0.5
            }
        }
    }

    InputField {
        id: field

        width: parent.width
        height: parent.height
        opacity: root.isFieldShown ? 1 : 0
        enabled: root.isEditing
        inputMethodHints: Qt.ImhNoPredictiveText
    }
}
