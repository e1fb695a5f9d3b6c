import QtQuick
import Norvane

EmailRegistrationView {
    id: root

    emailInput: email.input
    passwordInput: password.input
    confirmPasswordInput: confirmation.input
    enterAnimations: [FadeIn { target: board; duration: 0.2 }, SwingIn { target: board; duration: 1 }]
    exitAnimations: FadeOut { target: board; duration: 0.15 }

    HangingBoard {
        id: board

        BoardTitle {
            label: "AUTHENTICATION/EMAIL_REGISTER"
            onGoBack: root.GoBack()
        }

        FormField {
            id: email

            onSubmitted: password.input.ActivateInputField()
        }

        FormField {
            id: password

            isSecret: true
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
            label: "AUTHENTICATION/EMAIL_REGISTER"
            onClicked: root.Submit()
        }
    }
}
