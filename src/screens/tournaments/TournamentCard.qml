import QtQuick
import Norvane

TournamentTile {
    id: root

    readonly property bool hasEnded: status.phase === "ended"

    width: 1000
    height: leaders.length > 0 ? 590 : 370
    looks: picture
    status: clock

    TournamentLooks {
        id: picture

        isSponsored: true
        missingText: "missing localization"
    }

    Item {
        id: card

        width: parent.width
        height: parent.height
        y: 50
        opacity: 0

        SequentialAnimation {
            running: root.turn >= 0

            PauseAnimation { duration: Math.max(0, root.turn) * 100 }
            ParallelAnimation {
                NumberAnimation { target: card; property: "opacity"; to: 1; duration: 600; easing.type: Easing.OutQuad }
                NumberAnimation { target: card; property: "y"; to: 0; duration: 600; easing.type: Easing.OutQuad }
            }
        }

        TournamentCloth {
            anchors.fill: parent
            looks: picture
        }

        ButtonExt {
            anchors.fill: parent
            onClicked: root.Open()
        }

        PlainText {
            x: 50
            y: 28
            width: clock.x - x - 20
            height: 92
            text: picture.title
            isTitle: true
            size: 68
            outline: "#c0140a04"
            horizontalAlignment: Text.AlignLeft
        }

        TournamentFacts {
            x: 44
            y: 146
            width: 570
            looks: picture
            hasEnded: root.hasEnded
        }

        TournamentClock {
            id: clock

            x: parent.width - width - 44
            y: 34
            width: 400
        }

        WoodButton {
            x: parent.width - width - 44
            y: 186
            width: 320
            height: 126
            color: root.hasEnded || root.isLocked ? "yellow" : "green"
            label: root.hasEnded || root.isLocked ? "TOURNAMENTS/VIEW" : "TOURNAMENTS/ENTER"
            onClicked: root.Open()
        }

        Row {
            x: parent.width - width - 44
            y: 128
            height: 54
            spacing: 10
            visible: root.isLocked && !root.hasEnded

            Picture {
                width: 50
                height: 50
                name: "icons/lock"
            }

            GameText {
                height: 50
                key: "GAME_BOARD/LEVEL_UNLOCK"
                values: [String(root.minLevel)]
                size: 34
                outline: "#c0140a04"
            }
        }

        Row {
            x: 40
            y: 364
            spacing: 10

            Repeater {
                model: root.leaders

                TournamentLeader {
                    width: 300
                    player: modelData.player
                    isMe: modelData.isMe
                    rank: modelData.rank
                    score: modelData.score
                }
            }
        }
    }
}
