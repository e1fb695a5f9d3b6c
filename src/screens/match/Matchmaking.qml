import QtQuick
import Norvane

MatchmakingView {
    id: root

    MatchmakingAnimation {
        id: search

        readonly property bool isFound: phase === "found"

        anchors.fill: parent
        visible: root.isSearchShown

        Art {
            x: 90
            y: root.height * 0.04
            width: parent.width - 180
            height: search.isTournament ? 350 : 330
            kind: "panel"
            opacity: search.isFound ? 0 : 1

            Behavior on opacity { NumberAnimation { duration: 200 } }

            PlainText {
                x: 40
                y: 26
                width: parent.width - 80
                height: 80
                isTitle: true
                text: search.isTournament && search.tournamentTitle !== "" ? search.tournamentTitle : search.gameMode
                size: Theme.titleText
            }

            PlainText {
                x: 40
                y: 108
                width: parent.width - 80
                height: 50
                text: search.isTournament ? search.gameMode + " · " + search.kind : search.kind
                color: Theme.brass
            }

            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 176
                spacing: 90

                MatchFigure {
                    icon: "icons/trophy"
                    text: search.gamePoints
                }

                MatchFigure {
                    icon: "ui/coins"
                    text: search.reward
                    visible: !search.isTournament
                }

                Column {
                    visible: search.isTournament

                    MatchFigure {
                        anchors.horizontalCenter: parent.horizontalCenter
                        icon: "icons/star"
                        text: search.pointsOnWin + " / " + search.pointsOnLoss
                    }

                    GameText {
                        width: 400
                        height: 44
                        key: "MATCHMAKING/TOURNAMENT_POINTS"
                        size: Theme.smallText
                    }
                }
            }
        }

        SearchCompass {
            anchors.horizontalCenter: parent.horizontalCenter
            y: root.height * 0.5 - height / 2
            scale: Math.min(1, root.height / 1900)  // the seats come closer on a short screen
            isSearching: search.phase === "search"
            isFound: search.isFound
        }

        Column {
            anchors.horizontalCenter: parent.horizontalCenter
            y: root.height * 0.755
            spacing: 10
            visible: search.phase === "search"

            LabelledTime {
                label: "MATCHMAKING/AVERAGE_WAIT_TIME"
                time: search.averageWait
            }

            LabelledTime {
                label: "MATCHMAKING/TIME_SPENT"
                time: search.timeSpent
            }
        }

        GameText {
            x: 90
            y: root.height * 0.75
            width: parent.width - 180
            height: 120
            key: "MATCHMAKING/NO_MATCH"
            size: Theme.headText
            wraps: true
            visible: search.phase === "timeout"
        }

        WoodButton {
            anchors.horizontalCenter: parent.horizontalCenter
            y: root.height - height - (root.height < 1600 ? 60 : 110)
            color: "red"
            label: "MATCHMAKING/CANCEL"
            isOn: search.canCancel
            visible: search.phase === "search"
            onClicked: root.Cancel()
        }

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: root.height - 240
            spacing: 40
            visible: search.phase === "timeout"

            WoodButton {
                color: "red"
                label: "MATCHMAKING/CANCEL"
                onClicked: root.GoHome()
            }

            WoodButton {
                label: "MATCHMAKING/TRY_AGAIN"
                isOn: search.canTryAgain
                onClicked: root.TryAgain()
            }
        }
    }
}
