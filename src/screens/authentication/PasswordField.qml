import QtQuick

FormField {
    label: "AUTHENTICATION/PASSWORD"
    inputMethodHints: Qt.ImhSensitiveData | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
    isPassword: true
    shouldHaveEyeButton: true
}
