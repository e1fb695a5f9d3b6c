import QtQuick
import Norvane

ChangePasswordView {
    id: root

    currentPasswordInput: current.input
    passwordInput: next.input
    confirmPasswordInput: confirmation.input
    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2 }

    SettingsPage {
        title: "MAIN_SETTINGS/CHANGE_PASSWORD_VIEW/CHANGE_PASSWORD"
        onGoBack: root.GoBack()

        SettingsPanel {
            Item {
                width: parent.width
                height: 10
            }

            FormField {
                id: current

                isSecret: true
                label: "MAIN_SETTINGS/CHANGE_PASSWORD_VIEW/OLD_PASSWORD"
                onSubmitted: next.input.ActivateInputField()
            }

            FormField {
                id: next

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
                label: "MAIN_SETTINGS/CHANGE"
                onClicked: root.Submit()
            }
        }
    }
}
