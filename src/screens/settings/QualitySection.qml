import QtQuick
import Norvane

QualitySectionView {
    id: root

    width: parent.width
    height: line.height
    qualityMenu: menu

    SettingsLine {
        id: line

        icon: "picture"
        label: "MAIN_SETTINGS/QUALITY"

        Dropdown {
            id: menu

            anchors.verticalCenter: parent.verticalCenter
            width: 420
        }
    }
}
