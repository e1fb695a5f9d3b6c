import QtQuick
import Norvane

ChallengesTabView {
    id: root

    column: cards
    opacity: isSelected ? 1 : 0
    visible: opacity > 0
    enabled: isSelected

    Behavior on opacity { NumberAnimation { duration: 500 } }

    ScrollArea {
        anchors.fill: parent

        Column {
            id: cards

            x: 40
            width: 1000
            spacing: 16
            bottomPadding: 30

            move: Transition { NumberAnimation { property: "y"; duration: 400; easing.type: Easing.InOutQuad } }
        }
    }

    // Nothing is left to do.
    Art {
        anchors.horizontalCenter: parent.horizontalCenter
        y: Math.max(0, (parent.height - height) * 0.35)
        width: 900
        height: 760
        visible: root.areAllCompleted
        kind: "sheet"

        LightAnimation {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 30
            width: 460
            height: 460
            opacity: 0.6
        }

        Picture {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 130
            width: 260
            height: 260
            name: "icons/trophy"
        }

        GameText {
            x: 90
            y: 470
            width: parent.width - 180
            height: 90
            key: root.isWeekly ? "CHALLENGES/CHALLENGES_COMPLETED_TITLE_WEEKLY" : "CHALLENGES/CHALLENGES_COMPLETED_TITLE"
            isTitle: true
            size: Theme.titleText
            color: Theme.ink
        }

        GameText {
            x: 90
            y: 570
            width: parent.width - 180
            height: 110
            key: root.isWeekly ? "CHALLENGES/CHALLENGES_COMPLETED_DESCRIPTION_WEEKLY"
                               : "CHALLENGES/CHALLENGES_COMPLETED_DESCRIPTION"
            wraps: true
            color: Theme.fadedInk
        }
    }
}
