import QtQuick
import Norvane

DataSectionView {
    id: root

    width: parent.width
    height: column.height
    marketingToggle: marketing.toggle
    offersToggle: offers.toggle
    privacyToggle: privacy.toggle

    Column {
        id: column

        width: parent.width
        spacing: 10

        SettingsSwitch {
            id: marketing

            icon: "mail"
            label: "MAIN_SETTINGS/MARKETING_DATA_LABEL"
        }

        SettingsSwitch {
            id: offers

            icon: "gift"
            label: "MAIN_SETTINGS/OFFERS_LABEL"
        }

        SettingsSwitch {
            id: privacy

            icon: "lock"
            label: "MAIN_SETTINGS/PRIVACY_LABEL"
        }
    }
}
