import QtQuick
import Norvane

MainMenuView {
    id: root

    component Entry: ButtonExt {
        id: entry

        property string icon
        property string label  // a key path
        property string badge

        width: 560
        height: Theme.touch

        Loader {
            anchors.fill: parent
            active: opener.isPanelShown
            sourceComponent: Item {
                Rectangle {
                    anchors.fill: parent
                    radius: 22
                    color: Theme.brass
                    opacity: entry.isPressed ? 0.35 : 0.1
                }

                Picture {
                    x: words.isRightToLeft ? parent.width - width - 24 : 24
                    width: 70
                    height: 70
                    anchors.verticalCenter: parent.verticalCenter
                    name: "icons/" + entry.icon
                }

                GameText {
                    id: words

                    x: isRightToLeft ? 24 : 120
                    width: parent.width - 144
                    height: parent.height
                    key: entry.label
                    isTitle: true
                    align: isRightToLeft ? Text.AlignRight : Text.AlignLeft
                }

                CountBadge {
                    x: words.isRightToLeft ? 24 : parent.width - width - 24
                    anchors.verticalCenter: parent.verticalCenter
                    message: entry.badge
                }
            }
        }
    }

    readonly property string unread: helpshiftUnreadMessages > 0 ? helpshiftUnreadMessages : ""

    implicitWidth: 92

    DropdownButton {
        id: opener

        anchors.fill: parent
        panel: unfolded.holder

        ButtonExt {
            anchors.fill: parent
            onClicked: opener.ShowOrHide()

            Picture {
                anchors.centerIn: parent
                width: 84
                height: 84
                name: "icons/menu"
                scale: parent.isPressed ? 0.9 : 1
            }

            CountBadge {
                x: parent.width - width
                y: 20
                message: root.unread
            }
        }

        DropdownPanel {
            id: unfolded

            button: opener

            Entry { icon: "settings"; label: "MAIN_MENU/SETTINGS"; onClicked: root.NavigateToMainSettings() }
            Entry { icon: "domino"; label: "MAIN_MENU/TUTORIALS"; onClicked: root.NavigateToTutorialPicker() }

            Entry {
                visible: root.hasSupportDesk
                icon: "help"
                label: "MAIN_MENU/HELPSHIFT"
                badge: root.unread
                onClicked: root.ShowFAQ()
            }

            Entry {
                visible: root.hasSupportDesk
                icon: "star"
                label: "MAIN_MENU/WHAT_IS_NEW"
                onClicked: root.ShowWhatsNew()
            }

            Entry { icon: "exit"; label: "MAIN_MENU/LOGOUT"; onClicked: root.AskToLogOut() }
        }
    }
}
