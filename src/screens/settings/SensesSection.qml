import QtQuick
import Norvane

SensesView {
    id: root

    width: parent.width
    height: column.height
    soundToggle: sound.toggle
    musicToggle: music.toggle
    vibrationsToggle: vibrations.toggle

    Column {
        id: column

        width: parent.width
        spacing: 10

        SettingsSwitch {
            id: sound

            icon: toggle.isChecked ? "sound-on" : "sound-off"
            label: "MAIN_SETTINGS/SOUNDS_GAME_FX_LABEL"
        }

        SettingsSwitch {
            id: music

            icon: toggle.isChecked ? "music-on" : "music-off"
            label: "MAIN_SETTINGS/SOUNDS_LOBBY_MUSIC_INFO"
        }

        SettingsSwitch {
            id: vibrations

            icon: "vibration"
            label: "MAIN_SETTINGS/VIBRATIONS"
        }
    }
}
