import QtQuick
import Norvane

TournamentView {
    id: root

    readonly property bool isRunning: clock.phase === "running"

    clip: true
    looks: picture
    status: clock
    reminder: bell
    board: list
    xpBoosterExpireTimer: booster
    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.15 }

    TournamentLooks { id: picture }

    Item {
        id: head

        width: parent.width
        height: clock.phase === "ended" ? 410 : 560
        opacity: root.isLoaded ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: 300 } }

        TournamentCloth {
            x: 40
            y: 14
            width: parent.width - 80
            height: parent.height - 30
            looks: picture
        }

        BackButton {
            id: back

            margin: 64
            y: 40
            onClicked: root.GoToEvents()
        }

        PlainText {
            x: 190
            y: 40
            width: parent.width - 380
            height: 100
            text: picture.title
            isTitle: true
            size: 64
            outline: "#c0140a04"
        }

        IconButton {
            x: back.isRightToLeft ? 64 : parent.width - width - 64
            y: 40
            icon: "info"
            onClicked: root.GoToRules()
        }

        TournamentFacts {
            x: 60
            y: 166
            width: 540
            looks: picture
            hasEnded: clock.phase === "ended"
        }

        TournamentClock {
            id: clock

            x: parent.width - width - 66
            y: 210
            width: 380
        }

        PlainText {
            x: 260
            y: 328
            width: 440
            height: 44
            visible: clock.phase !== "ended"
            text: picture.extraPrize
            size: 32
            color: "#ffe9b0"
            outline: "#c0140a04"
            horizontalAlignment: Text.AlignLeft
        }

        Row {
            x: clock.x + (clock.width - width) / 2
            y: 296
            spacing: 8
            visible: root.isRunning

            Picture {
                width: 76
                height: 76
                visible: booster.visible
                name: "ui/xp-booster"
            }

            CountDown {
                id: booster

                visible: false
            }
        }

        WoodButton {
            id: play

            x: bell.visible ? 64 : (parent.width - width) / 2
            y: 384
            width: bell.visible ? bell.width : 620
            height: 136
            visible: clock.phase !== "ended"
            isOn: root.isRunning && !root.isLocked
            onClicked: root.OnPlayButtonClick()

            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: play.isPressed ? 20 : 10
                height: 96
                scale: Math.min(1, (play.width - 80) / width)
                spacing: 18
                opacity: play.isOn ? 1 : 0.6

                Picture {
                    anchors.verticalCenter: parent.verticalCenter
                    width: 64
                    height: 64
                    visible: root.isLocked
                    name: "icons/lock"
                }

                GameText {
                    height: parent.height
                    key: root.isLocked ? "GAME_BOARD/LEVEL_UNLOCK" : "BUTTON/PLAY"
                    values: root.isLocked ? [String(root.minLevel)] : []
                    isTitle: true
                    size: root.isLocked ? 44 : 58
                    outline: "#80000000"
                }

                Picture {
                    anchors.verticalCenter: parent.verticalCenter
                    width: 70
                    height: 70
                    visible: !root.isLocked && root.entranceFee !== ""
                    name: "ui/coin"
                }

                PlainText {
                    height: parent.height
                    visible: !root.isLocked && root.entranceFee !== ""
                    text: root.entranceFee
                    isTitle: true
                    size: 50
                    outline: "#80000000"
                }
            }
        }
    }

    ReminderButton {
        id: bell

        x: parent.width - width - 64
        y: play.y
        visible: isOffered && root.isLoaded
    }

    LeaderboardList {
        id: list

        y: head.height
        width: parent.width
        height: parent.height - y - 10
    }

    Art {
        x: 110
        y: list.y + 40
        width: parent.width - 220
        height: 260
        visible: list.isEmpty
        kind: "sheet"

        GameText {
            x: 90
            y: 60
            width: parent.width - 180
            height: 130
            key: "TOURNAMENTS/NO_RANKING_YET"
            wraps: true
            size: Theme.headText
            color: Theme.ink
        }
    }
}
