import QtQuick
import Norvane

LanguageSectionView {
    id: root

    width: parent.width
    height: line.height
    languageMenu: menu

    SettingsLine {
        id: line

        icon: "globe"
        label: "MAIN_SETTINGS/LANGUAGE_LABEL"

        Dropdown {
            id: menu

            anchors.verticalCenter: parent.verticalCenter
            width: 420
        }
    }
}
