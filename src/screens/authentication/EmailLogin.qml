import QtQuick
import Norvane

EmailLoginView {
    id: root

    emailInput: email
    passwordInput: password
    enterAnimations: FadeIn { target: board; duration: 0.2 }
    exitAnimations: FadeOut { target: board; duration: 0.15 }

    HangingBoard {
        id: board

        BoardTitle {
            label: "AUTHENTICATION/EMAIL_SIGN_IN"
            onGoBack: root.GoBack()
        }

        EmailField {
            id: email

            onSubmitted: password.ActivateInputField()
        }

        PasswordField {
            id: password

            onSubmitted: root.Submit()
        }

        TextButton {
            anchors.horizontalCenter: parent.horizontalCenter
            label: "AUTHENTICATION/FORGOTTEN_PASSWORD"
            onClicked: root.GoToPasswordReset()
        }

        WoodButton {
            width: parent.width
            label: "AUTHENTICATION/EMAIL_SIGN_IN"
            onClicked: root.Submit()
        }

        GameText {
            width: parent.width
            height: 60
            key: "AUTHENTICATION/NO_ACCOUNT"
            color: Theme.parchment
        }

        WoodButton {
            width: parent.width
            color: "yellow"
            label: "AUTHENTICATION/EMAIL_REGISTER"
            onClicked: root.GoToEmailRegistration()
        }
    }
}
