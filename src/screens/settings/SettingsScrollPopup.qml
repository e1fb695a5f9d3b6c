import QtQuick
import Norvane

SettingsScrollPopupView {
    id: root

    scrollPopup: sheet
    enterAnimations: FadeIn { target: ground; duration: 0.2 }
    exitAnimations: FadeOut { target: ground; duration: Theme.roll }

    PopupGround {
        id: ground

        onClicked: root.Exit()
    }

    BaseScrollPopup {
        id: sheet

        anchors.centerIn: parent
        width: frame.width
        height: frame.height
        duration: Theme.roll

        ScrollFrame {
            id: frame

            openness: sheet.openness
            contentOpacity: sheet.contentOpacity
            contentHeight: column.height

            SensesView {
                width: parent.width
                height: parent.height
                soundToggle: sound.toggle
                musicToggle: music.toggle
                vibrationsToggle: vibrations.toggle

                Column {
                    id: column

                    width: parent.width
                    spacing: Theme.gap

                    PoppingIn {
                        width: parent.width
                        isShown: root.isOpened

                        GameText {
                            width: parent.width
                            height: 100
                            key: "SETTINGS_SCROLL/HEADER"
                            isTitle: true
                            size: Theme.titleText
                            color: Theme.ink
                        }
                    }

                    SettingsRow {
                        id: sound

                        place: 1
                        isShown: root.isOpened
                        icon: toggle.isChecked ? "icons/sound-on" : "icons/sound-off"
                        label: "SETTINGS_SCROLL/SOUND"
                    }

                    SettingsRow {
                        id: music

                        place: 2
                        isShown: root.isOpened
                        icon: toggle.isChecked ? "icons/music-on" : "icons/music-off"
                        label: "SETTINGS_SCROLL/MUSIC"
                    }

                    SettingsRow {
                        id: vibrations

                        place: 3
                        isShown: root.isOpened
                        icon: "icons/vibration"
                        label: "MAIN_SETTINGS/VIBRATIONS"
                    }
                }
            }
        }
    }
}
