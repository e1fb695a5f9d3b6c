import QtQuick
import Norvane

ConnectAccountSectionView {
    id: root

    width: parent.width
    height: visible ? panel.height : 0
    visible: availableConnectAccounts.length > 0

    SettingsPanel {
        id: panel

        title: "MAIN_SETTINGS/ACCOUNT_CONNECT_LABEL"
        description: "MAIN_SETTINGS/ACCOUNT_CONNECT_INFO"

        Repeater {
            model: root.availableConnectAccounts

            LoginButton {
                width: parent.width
                label: "MAIN_SETTINGS/CONNECT_" + modelData.toUpperCase()
                icon: "icons/" + modelData
                onClicked: root.ConnectAccount(modelData)
            }
        }
    }
}
