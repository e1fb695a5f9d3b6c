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

        // The table has these places for other things.
        Item {
            anchors.fill: parent
            opacity: duel.hasStarted ? 0 : 1
            visible: opacity > 0

            Behavior on opacity { NumberAnimation { duration: 200 } }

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

            Column {
                anchors.bottom: cancel.top
                anchors.bottomMargin: root.height * 0.025
                width: parent.width
                spacing: 14

                DuelNews {
                    anchors.horizontalCenter: parent.horizontalCenter
                    width: parent.width - 180
                    isWaiting: duel.phase === "waiting"
                }

                LabelledTime {
                    label: "MATCHMAKING/TIME_SPENT"
                    time: duel.timeSpent
                    opacity: duel.phase === "waiting" ? 1 : 0
                }
            }

            WoodButton {
                id: cancel

                anchors.horizontalCenter: parent.horizontalCenter
                y: root.height * 0.943 - height
                color: "red"
                label: "MATCHMAKING/CANCEL"
                isOn: duel.canCancel
                visible: duel.isHost
                onClicked: root.Cancel()
            }
        }

        DuelSwords {
            anchors.horizontalCenter: parent.horizontalCenter
            y: root.height * 0.5 - height / 2
            height: root.height * 0.11
            haveMet: duel.hasStarted
        }
    }
}
