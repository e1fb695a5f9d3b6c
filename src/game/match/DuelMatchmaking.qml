import QtQuick
import Norvane

DuelMatchmakingView {
    id: root

    DuelMatchmakingAnimation {
        id: duel

        readonly property bool hasStarted: phase === "started"

        anchors.fill: parent
        visible: root.isDuelAwaited && phase !== "" && opacity > 0
        opacity: hasStarted ? 0 : 1

        Behavior on opacity {
            SequentialAnimation {
                PauseAnimation { duration: 1100 }
                NumberAnimation { duration: 250 }
            }
        }

        Art {
            x: 90
            y: root.height * 0.04
            width: parent.width - 180
            height: 280
            kind: "panel"

            PlainText {
                x: 40
                y: 26
                width: parent.width - 80
                height: 80
                isTitle: true
                text: duel.gameMode
                size: Theme.titleText
            }

            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 136
                spacing: 90

                MatchFigure {
                    icon: "icons/trophy"
                    text: duel.gamePoints
                }

                MatchFigure {
                    icon: "ui/coins"
                    text: duel.reward
                }
            }
        }

        DuelSwords {
            anchors.horizontalCenter: parent.horizontalCenter
            y: root.height * 0.5 - height / 2
            haveMet: duel.hasStarted
        }

        DuelNews {
            anchors.horizontalCenter: parent.horizontalCenter
            y: root.height * 0.755
            width: parent.width - 180
            isWaiting: duel.phase === "waiting"
            visible: !duel.hasStarted
        }

        LabelledTime {
            y: root.height * 0.755 + 140
            label: "MATCHMAKING/TIME_SPENT"
            time: duel.timeSpent
            visible: duel.phase === "waiting"
        }

        WoodButton {
            anchors.horizontalCenter: parent.horizontalCenter
            y: root.height - height - 110
            color: "red"
            label: "MATCHMAKING/CANCEL"
            isOn: duel.canCancel
            visible: duel.isHost && !duel.hasStarted
            onClicked: root.Cancel()
        }
    }
}
