import QtQuick
import Norvane

EmailPasswordResetView {
    id: root

    emailInput: email.input
    enterAnimations: [FadeIn { target: board; duration: 0.2 }, SwingIn { target: board; duration: 1 }]
    exitAnimations: FadeOut { target: board; duration: 0.15 }

    HangingBoard {
        id: board

        BoardTitle {
            label: "AUTHENTICATION/EMAIL_RESET_PASSWORD"
            onGoBack: root.GoBack()
        }

        FormField {
            id: email

            onSubmitted: root.Submit()
        }

        WoodButton {
            width: parent.width
            label: "AUTHENTICATION/EMAIL_RESET_PASSWORD"
            onClicked: root.Submit()
        }
    }
}
