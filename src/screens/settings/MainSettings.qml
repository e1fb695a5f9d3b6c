import QtQuick
import Norvane

MainSettingsView {
    id: root

    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2 }

    SettingsPage {
        title: "MAIN_SETTINGS/SETTINGS_LABEL"
        onGoBack: root.GoBack()

        SettingsPanel {
            LanguageSection {}
            QualitySection {}
        }

        SettingsPanel {
            title: "MAIN_SETTINGS/SOUNDS_LABEL"

            SensesSection {}
        }

        SettingsPanel {
            title: "MAIN_SETTINGS/NOTIFICATIONS_SETTINGS_LABEL"

            NotificationsSection {}
        }

        ConnectAccountSection {}

        SettingsPanel {
            SettingsLine {
                id: me

                icon: "solo"
                label: "MAIN_SETTINGS/USER_ID_LABEL"

                // The id is read from left to right in every language.
                ButtonExt {
                    width: 560
                    height: parent.height
                    onClicked: root.CopyUserId()

                    PlainText {
                        x: me.isRightToLeft ? 84 : 0
                        width: parent.width - 84
                        height: parent.height
                        horizontalAlignment: me.isRightToLeft ? Text.AlignLeft : Text.AlignRight
                        text: root.userId
                        size: Theme.smallText
                        color: Theme.parchment
                    }

                    Picture {
                        x: me.isRightToLeft ? 0 : parent.width - width
                        width: 64
                        height: 64
                        anchors.verticalCenter: parent.verticalCenter
                        name: "icons/copy"
                        scale: parent.isPressed ? 0.85 : 1
                    }
                }
            }

            SettingsLink {
                visible: root.shouldShowChangePassword
                icon: "edit"
                label: "MAIN_SETTINGS/CHANGE_PASSWORD"
                info: "MAIN_SETTINGS/CHANGE_PASSWORD_DESCRIPTION"
                onClicked: root.NavigateToChangePasswordView()
            }

            SettingsLink {
                icon: "friends"
                label: "MAIN_SETTINGS/BLOCK_LIST_LABEL"
                info: "MAIN_SETTINGS/BLOCK_LIST_INFO"
                onClicked: root.NavigateToBlockListView()
            }
        }

        SettingsPanel {
            DataSection {}
        }

        SettingsPanel {
            title: "MAIN_SETTINGS/DELETE_LABEL"
            description: "MAIN_SETTINGS/DELETE_INFO"

            WoodButton {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 460
                height: 116
                color: "red"
                label: "MAIN_SETTINGS/DELETE_BUTTON"
                onClicked: root.DeleteAccount()
            }
        }
    }
}
