import QtQuick
import Norvane

// An address or a password in a form. What is wrong with it makes room for itself.
Item {
    id: root

    property bool isSecret: false
    property string label: isSecret ? "AUTHENTICATION/PASSWORD" : "AUTHENTICATION/EMAIL"  // a key path
    readonly property alias input: field

    signal submitted

    width: parent.width
    height: field.height + (field.isMessageShown ? 70 : 0)
    z: field.z

    Behavior on height {
        NumberAnimation { duration: Theme.quick * 1000; easing.type: Easing.OutQuad }
    }

    InputField {
        id: field

        width: parent.width
        placeholder: words.text
        inputMethodHints: Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
                          | (root.isSecret ? Qt.ImhSensitiveData : Qt.ImhEmailCharactersOnly)
        isPassword: root.isSecret
        shouldHaveEyeButton: root.isSecret
        shouldHaveClearButton: !root.isSecret
        shouldRemoveSpaces: !root.isSecret
        onSubmitted: root.submitted()
    }

    LocalizedTMP {
        id: words

        key: root.label
    }
}
