import QtQuick
import Norvane

Item {
    Art { anchors.fill: parent; kind: "room/lobby" }

    Column {
        x: 60
        y: 70
        spacing: 36

        Row {
            spacing: 30

            WoodButton { width: 300; label: "BUTTON/PLAY" }
            WoodButton { width: 300; label: "BUTTON/PLAY"; color: "yellow" }
            WoodButton { width: 300; label: "BUTTON/PLAY"; isOn: false }
        }

        Row {
            spacing: 30

            Repeater {
                model: ["back", "settings", "chat", "gift", "close"]

                IconButton { icon: modelData; color: modelData === "close" ? "red" : "blue" }
            }
            IconButton { icon: "gift"; isOn: false }
        }

        LoginButton { label: "AUTHENTICATION/FACEBOOK_LOGIN"; icon: "icons/friends"; isPreferred: true }
        LoginButton { label: "AUTHENTICATION/EMAIL_LOGIN"; icon: "icons/chat" }
        LoginButton { label: "AUTHENTICATION/GUEST_LOGIN" }

        Row {
            spacing: 30

            ChoiceButton { label: "BEGINNERS" }
            ChoiceButton { label: "ROOKIES"; isSelected: true }
            ChoiceButton { label: "ADVANCED" }
        }

        ProfileWidget {}
    }
}
