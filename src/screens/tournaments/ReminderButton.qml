import QtQuick
import Norvane

TournamentReminder {
    id: root

    implicitWidth: 464
    implicitHeight: 136

    WoodButton {
        id: ask

        anchors.fill: parent
        color: "blue"
        isOn: !root.isSet && !root.isAsking
        onClicked: root.Ask()
    }

    Picture {
        id: bell

        x: 32
        y: 24 + (ask.isPressed ? 10 : 0)
        width: 80
        height: 80
        transformOrigin: Item.Top
        name: root.isSet ? "icons/check" : "icons/bell"

        SequentialAnimation on rotation {
            running: !root.isSet && root.visible && Graphics.isLively
            loops: Animation.Infinite
            alwaysRunToEnd: true

            PauseAnimation { duration: 3000 }
            NumberAnimation { to: 12; duration: 100 }
            NumberAnimation { to: -12; duration: 200 }
            NumberAnimation { to: 8; duration: 150 }
            NumberAnimation { to: 0; duration: 150 }
        }
    }

    GameText {
        x: 120
        y: 8 + (ask.isPressed ? 10 : 0)
        width: parent.width - 150
        height: parent.height - 32
        key: root.isSet ? "TOURNAMENTS/WE_WILL_NOTIFY" : "TOURNAMENTS/NOTIFY_ME"
        isTitle: true
        wraps: true
        size: 50
        outline: "#80000000"
    }
}
