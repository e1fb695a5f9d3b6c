import QtQuick
import Norvane

// A brass compass that looks for the other players, and cries out when it has found them.
Item {
    id: root

    property bool isSearching: false
    property bool isFound: false

    width: 300
    height: 300

    Picture {
        anchors.fill: parent
        name: "ui/compass"
        visible: !root.isFound
    }

    Picture {
        id: needle

        anchors.fill: parent
        name: "ui/compass-needle"
        visible: !root.isFound

        SequentialAnimation on rotation {
            running: root.isSearching
            loops: Animation.Infinite

            NumberAnimation { to: 250; duration: 1100; easing.type: Easing.InOutBack }
            NumberAnimation { to: 130; duration: 700; easing.type: Easing.InOutSine }
            NumberAnimation { to: 400; duration: 1300; easing.type: Easing.InOutBack }
            NumberAnimation { to: 360; duration: 600; easing.type: Easing.InOutSine }
            ScriptAction { script: needle.rotation = 0 }
        }
    }

    Column {
        anchors.centerIn: parent
        visible: opacity > 0
        opacity: 0
        scale: 0.3

        // It makes way for the table.
        SequentialAnimation on opacity {
            running: root.isFound

            NumberAnimation { to: 1; duration: 60 }
            PauseAnimation { duration: 900 }
            NumberAnimation { to: 0; duration: 200 }
        }
        NumberAnimation on scale {
            running: root.isFound
            to: 1
            duration: 260
            easing.type: Easing.OutBack
        }

        GameText {
            anchors.horizontalCenter: parent.horizontalCenter
            key: "MATCHMAKING/MATCH_FOUND_MATCH"
            isTitle: true
            size: Theme.hugeText
            outline: "#a0000000"
        }

        GameText {
            anchors.horizontalCenter: parent.horizontalCenter
            key: "MATCHMAKING/MATCH_FOUND_FOUND"
            isTitle: true
            size: Theme.hugeText
            color: Theme.brass
            outline: "#a0000000"
        }
    }
}
