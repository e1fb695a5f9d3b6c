import QtQuick
import Norvane

LoginView {
    id: root

    readonly property var looks: ({
        "mobile": { label: "AUTHENTICATION/GUEST_LOGIN", icon: "icons/play", color: "green" },
        "email": { label: "AUTHENTICATION/EMAIL_LOGIN", icon: "icons/mail", color: "yellow" },
        "google": { label: "AUTHENTICATION/GOOGLE_LOGIN", icon: "icons/google", color: "red" },
        "facebook": { label: "AUTHENTICATION/FACEBOOK_LOGIN", icon: "icons/facebook", color: "blue" },
        "apple": { label: "AUTHENTICATION/APPLE_LOGIN", icon: "icons/apple", color: "wood" }
    })

    languageMenu: languages
    enterAnimations: [FadeIn { target: board; duration: 0.2 }, SwingIn { target: board; duration: 1 }]
    exitAnimations: FadeOut { target: board; duration: 0.15 }

    SignInPlan {
        id: plan
    }

    HangingBoard {
        id: board

        Repeater {
            model: root.providers

            Column {
                id: entry

                readonly property bool isPreferred: root.hasPreferred && index === 0

                width: parent.width
                spacing: Theme.gap / 2
                opacity: Math.max(0, Math.min(1, (root.secondsOpen - 0.2 * (index + 1)) / 0.4))

                LoginButton {
                    width: parent.width
                    isPreferred: entry.isPreferred
                    color: root.looks[modelData].color
                    icon: root.looks[modelData].icon
                    label: root.looks[modelData].label
                    onClicked: root.Choose(modelData)

                    Rectangle {
                        x: parent.width - width - 30
                        y: -28
                        width: bonus.implicitWidth + 48
                        height: 52
                        visible: modelData === root.bonusProvider
                        radius: height / 2
                        color: Theme.brass
                        border.width: 3
                        border.color: Theme.darkWood

                        GameText {
                            id: bonus

                            width: parent.width
                            height: parent.height
                            key: "AUTHENTICATION/ONE_TIME_BONUS"
                            size: Theme.smallText
                            color: Theme.ink
                        }
                    }
                }

                GameText {
                    width: parent.width
                    height: 44
                    visible: entry.isPreferred && root.providers.length > 1
                    key: "AUTHENTICATION/OR"
                    size: Theme.smallText
                    color: Theme.parchment
                }
            }
        }
    }

    Dropdown {
        id: languages

        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        anchors.bottomMargin: plan.footerHeight + (plan.isLow ? 0 : 40)
        width: 440
    }
}
