import QtQuick
import Norvane

AuthenticationView {
    id: root

    clip: true
    // The sign is drawn up from where the first screen had it.
    enterAnimations: AppearFromY { target: sign; startY: root.height * 0.2 - plan.signY; duration: 0.3 }

    SignInPlan {
        id: plan
    }

    Picture {
        anchors.centerIn: parent
        width: parent.width
        height: Math.max(parent.height, width * 2340 / 1080)
        fillMode: Image.PreserveAspectCrop
        name: "scenes/sign-in"
    }

    HouseSign {
        id: sign

        x: 90
        y: plan.signY
        width: parent.width - 180
        height: plan.signHeight
        isArabic: root.isArabic
    }

    Rectangle {
        anchors.bottom: parent.bottom
        width: parent.width
        height: plan.footerHeight * 1.7
        gradient: Gradient {
            GradientStop { position: 0; color: "#00140a04" }
            GradientStop { position: 0.55; color: "#d0140a04" }
            GradientStop { position: 1; color: "#f0140a04" }
        }
    }

    Column {
        anchors.bottom: parent.bottom
        anchors.bottomMargin: plan.isLow ? 8 : 30
        width: parent.width

        GameText {
            x: Theme.margin
            width: parent.width - 2 * x
            height: 50
            key: "AUTHENTICATION/TERMS_AND_CONDITIONS_TEXT"
            size: Theme.smallText
            outline: "#a0000000"
        }

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            layoutDirection: root.isArabic ? Qt.RightToLeft : Qt.LeftToRight
            spacing: Theme.margin

            TextButton {
                label: "AUTHENTICATION/TERMS_AND_CONDITIONS_LINK"
                size: Theme.smallText
                onClicked: root.OpenTermsAndConditions()
            }

            TextButton {
                label: "AUTHENTICATION/PRIVACY_LINK"
                size: Theme.smallText
                onClicked: root.OpenPrivacyPolicy()
            }
        }
    }
}
