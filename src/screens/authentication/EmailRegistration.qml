import QtQuick
import Norvane

EmailRegistrationView {
    id: root

    emailInput: email
    passwordInput: password
    confirmPasswordInput: confirmation
    enterAnimations: FadeIn { target: board; duration: 0.2 }
    exitAnimations: FadeOut { target: board; duration: 0.15 }

    HangingBoard {
        id: board

        BoardTitle {
            label: "AUTHENTICATION/EMAIL_REGISTER"
            onGoBack: root.GoBack()
        }

        EmailField {
            id: email

            onSubmitted: password.ActivateInputField()
        }

        PasswordField {
            id: password

            onSubmitted: confirmation.ActivateInputField()
        }

        PasswordField {
            id: confirmation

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
