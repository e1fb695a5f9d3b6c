import QtQuick
import Norvane

// Darkens a profile but for the way into a duel, and says what that is for. A tap anywhere ends it.
Item {
    id: root

    property bool isShown: false
    property real duelY: 0

    signal clicked

    opacity: isShown ? 1 : 0
    visible: opacity > 0

    Behavior on opacity { NumberAnimation { duration: 300 } }

    Rectangle {
        x: -2000
        y: -3000
        width: 5000
        height: 8000
        color: "#d0120803"

        MouseArea {
            anchors.fill: parent
            enabled: root.isShown
            onClicked: root.clicked()
        }
    }

    Repeater {
        model: [{ key: "DUEL_TUTORIAL/TOP_TEXT", at: root.duelY - 190 }, { key: "DUEL_TUTORIAL/BOTTOM_TEXT", at: root.duelY - 100 }]

        GameText {
            y: modelData.at
            width: 900
            height: 80
            key: modelData.key
            isTitle: index === 0
            size: index === 0 ? Theme.headText : Theme.bodyText
            color: index === 0 ? "#ffe9b0" : Theme.chalk
            opacity: root.isShown ? 1 : 0

            Behavior on opacity {
                SequentialAnimation {
                    PauseAnimation { duration: index * 200 }
                    NumberAnimation { duration: 500 }
                }
            }
        }
    }
}
