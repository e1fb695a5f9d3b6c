import QtQuick
import Norvane

RegAdventBonusButton {
    id: root

    implicitWidth: 114

    LobbyButtonLooks {
        button: root
        icon: "icons/calendar"
        label: root.daysLeftKey
        badge: root.isReady ? "!" : ""

        PlainText {
            y: 36
            width: parent.width
            height: 50
            text: root.daysLeft
            size: 44
            color: Theme.ink
        }
    }
}
