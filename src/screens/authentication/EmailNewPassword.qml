import QtQuick
import Norvane

EmailNewPasswordView {
    id: root

    passwordInput: password
    confirmPasswordInput: confirmation
    enterAnimations: FadeIn { target: board; duration: 0.2 }
    exitAnimations: FadeOut { target: board; duration: 0.15 }

    HangingBoard {
        id: board

        visible: !root.isDone

        BoardTitle {
            label: "AUTHENTICATION/NEW_PASSWORD"
            onGoBack: root.GoBack()
        }

        PasswordField {
            id: password

            label: "AUTHENTICATION/NEW_PASSWORD"
            onSubmitted: confirmation.ActivateInputField()
        }

        PasswordField {
            id: confirmation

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
