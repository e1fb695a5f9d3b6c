import QtQuick
import Norvane

EmailNewPasswordView {
    id: root

    passwordInput: password.input
    confirmPasswordInput: confirmation.input
    enterAnimations: [FadeIn { target: board; duration: 0.2 }, SwingIn { target: board; duration: 1 }]
    exitAnimations: FadeOut { target: board; duration: 0.15 }

    HangingBoard {
        id: board

        BoardTitle {
            label: "AUTHENTICATION/NEW_PASSWORD"
            onGoBack: root.GoBack()
        }

        FormField {
            id: password

            isSecret: true
            label: "AUTHENTICATION/NEW_PASSWORD"
            onSubmitted: confirmation.input.ActivateInputField()
        }

        FormField {
            id: confirmation

            isSecret: true
            label: "AUTHENTICATION/CONFIRM_PASSWORD"
            onSubmitted: root.Submit()
        }

        WoodButton {
            width: parent.width
            label: "AUTHENTICATION/EMAIL_SET_NEW_PASSWORD"
            onClicked: root.Submit()
        }
    }
}
