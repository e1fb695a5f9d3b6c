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
            x: 40
            width: 1000
            spacing: 16
            bottomPadding: 30

            move: Transition { NumberAnimation { property: "y"; duration: 400; easing.type: Easing.InOutQuad } }

            Column {
                id: cards

                width: parent.width
                spacing: 16

                move: Transition { NumberAnimation { property: "y"; duration: 400; easing.type: Easing.InOutQuad } }
            }

            NothingLeft {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: root.areAllCompleted
                isWeekly: root.isWeekly
            }

            NotifyMe {
                width: parent.width
                label: "NOTIFY_ON_MISSION_READY"
            }
        }
    }
}
