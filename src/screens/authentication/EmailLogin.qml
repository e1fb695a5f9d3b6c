import QtQuick
import Norvane

EmailLoginView {
    id: root

    emailInput: email.input
    passwordInput: password.input
    enterAnimations: [FadeIn { target: board; duration: 0.2 }, SwingIn { target: board; duration: 1 }]
    exitAnimations: FadeOut { target: board; duration: 0.15 }

    HangingBoard {
        id: board

        BoardTitle {
            label: "AUTHENTICATION/EMAIL_SIGN_IN"
            onGoBack: root.GoBack()
        }

        FormField {
            id: email

            onSubmitted: password.input.ActivateInputField()
        }

        FormField {
            id: password

            isSecret: true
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
