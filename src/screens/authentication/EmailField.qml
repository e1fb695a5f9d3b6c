import QtQuick

FormField {
    label: "AUTHENTICATION/EMAIL"
    inputMethodHints: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
    shouldRemoveSpaces: true
    shouldHaveClearButton: true
}
