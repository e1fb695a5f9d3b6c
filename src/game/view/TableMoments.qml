import QtQuick
import Norvane

// What is shown over everything: announcements, flying points, the end of a round and of the match.
Item {
    id: root

    property var table
    readonly property var hud: table.hud
    readonly property var round: table.roundEnd
    readonly property var endings: table.endings

    // Points of the ends where the chosen tile fits.
    Repeater {
        model: root.hud.branchScores.length

        Rectangle {
            readonly property var end: root.hud.branchScores[index] ?? { x: 0, y: 0, score: 0, counts: false }

            x: Math.max(10, Math.min(root.width - width - 10, end.x - width / 2))
            y: end.y - height / 2
            width: 78
            height: 78
            radius: 39
            color: end.counts ? Theme.good : "#c0301a0c"
            border.width: 4
            border.color: Theme.brass

            PlainText {
                anchors.fill: parent
                isTitle: true
                text: parent.end.score
                size: 40
            }
        }
    }

    // Points that a tile has brought. They begin over white tiles.
    Rectangle {
        id: flying

        property string points
        property bool ours

        width: 220
        height: 112
        radius: 56
        color: ours ? Theme.us : Theme.them
        border.width: 6
        border.color: Theme.brass
        visible: false

        PlainText {
            anchors.fill: parent
            isTitle: true
            text: flying.points
            size: 84
        }

        SequentialAnimation {
            id: flight

            PropertyAction { target: flying; property: "visible"; value: true }
            NumberAnimation { target: flying; property: "scale"; from: 0; to: 1.2; duration: 250; easing.type: Easing.OutBack }
            PauseAnimation { duration: 150 }
            ParallelAnimation {
                NumberAnimation { target: flying; property: "x"; to: root.width * (flying.ours ? 0.27 : 0.73) - flying.width / 2; duration: 500; easing.type: Easing.InQuad }
                NumberAnimation { target: flying; property: "y"; to: 20; duration: 500; easing.type: Easing.InQuad }
                NumberAnimation { target: flying; property: "scale"; to: 0.5; duration: 500 }
            }
            PropertyAction { target: flying; property: "visible"; value: false }
        }

        Connections {
            target: root.hud

            function onScoreFlies(score, from, ours) {
                flying.points = "+" + score;
                flying.ours = ours;
                flying.x = Math.max(10, Math.min(root.width - flying.width - 10, from.x - flying.width / 2));
                flying.y = from.y - flying.height / 2;
                flight.restart();
            }
        }
    }

    // A game that was won, on its way to the top bar.
    Rectangle {
        id: medal

        width: 84
        height: 84
        radius: 42
        border.width: 6
        border.color: Theme.brass
        visible: medalFlight.running

        ParallelAnimation {
            id: medalFlight

            property real target

            NumberAnimation { target: medal; property: "x"; from: root.width / 2 - 42; to: medalFlight.target; duration: 450; easing.type: Easing.InOutQuad }
            NumberAnimation { target: medal; property: "y"; from: root.height * 0.45; to: 96; duration: 450; easing.type: Easing.InOutQuad }
            NumberAnimation { target: medal; property: "scale"; from: 1.4; to: 0.24; duration: 450 }
        }

        Connections {
            target: root.endings

            function onMedalFlies(ours, place) {
                medal.color = ours ? Theme.us : Theme.them;
                // The places stand in a row in the middle of the bar.
                medalFlight.target = root.width / 2 - 42 + (place - (root.hud.topbar.matchPoints.length - 1) / 2) * 30;
                medalFlight.restart();
            }
        }
    }

    // Who plays first: under the first tile, which may lie there already. On a low screen only the top bar has room.
    Art {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height < 1700 ? 0 : Math.min(root.height / 2 + 165, root.height - 745)
        width: 760
        height: 190
        kind: "plate"
        scale: root.hud.announces ? 1 : 0
        opacity: root.hud.announces ? 1 : 0
        visible: opacity > 0

        Behavior on scale { NumberAnimation { duration: 200; easing.type: Easing.OutBack } }
        Behavior on opacity { NumberAnimation { duration: 200 } }

        PlainText {
            x: 40
            y: 26
            width: parent.width - 80
            height: 70
            isTitle: true
            text: root.hud.announcedPlayer
            size: Theme.headText
            color: Theme.brass
        }
        PlainText {
            x: 40
            y: 100
            width: parent.width - 80
            height: 60
            text: root.hud.announcement
            size: 38
        }
    }

    PlainText {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.28
        width: root.width - 80
        height: 160
        isTitle: true
        text: root.hud.callout
        size: 120
        color: Theme.brass
        outline: Theme.darkWood
        scale: text === "" ? 0 : 1

        Behavior on scale { NumberAnimation { duration: 250; easing.type: Easing.OutBack } }
    }

    WaitingForPlayers {
        anchors.centerIn: parent
        width: root.width - 160
        isWaiting: root.hud.isWaiting
    }

    // The end of a round.
    Item {
        id: roundEnd

        readonly property real middle: Math.max(1000, root.height / 2)

        anchors.fill: parent
        visible: root.round.isShown

        PlainText {
            anchors.horizontalCenter: parent.horizontalCenter
            y: roundEnd.middle - 388
            width: root.width - 240
            height: 80
            text: root.round.title
            size: Theme.headText
            outline: Theme.darkWood
        }
        PlainText {
            anchors.horizontalCenter: parent.horizontalCenter
            y: roundEnd.middle - 334
            width: root.width - 240
            height: 120
            isTitle: true
            text: root.round.result
            size: Theme.hugeText
            color: Theme.brass
            outline: Theme.darkWood
        }
        PlainText {
            anchors.horizontalCenter: parent.horizontalCenter
            y: roundEnd.middle + 130
            width: root.width - 300
            height: 60
            text: root.round.pointsToWin
            size: 38
            outline: Theme.darkWood
        }
        Repeater {
            model: root.round.tileScores

            RoundScoreBadge {
                badge: modelData
                diameter: 64
            }
        }
        GameText {
            readonly property point us: root.round.usScore.place
            readonly property point them: root.round.themScore.place

            x: (us.x + them.x - width) / 2
            y: us.y - height / 2
            width: 140
            height: 90
            visible: root.round.usScore.isShown && root.round.themScore.isShown
            key: "DOMINO/ROUND_END/VERSUS"
            isTitle: true
            size: Theme.titleText
            outline: Theme.darkWood
        }
        RoundScoreBadge { badge: root.round.usScore }
        RoundScoreBadge { badge: root.round.themScore }
        RoundScoreBadge { badge: root.round.winnerScore }
    }

    // The end of a game or of the match.
    Item {
        anchors.fill: parent
        visible: root.endings.isShown

        Rectangle {
            anchors.fill: parent
            color: "#40000000"
            visible: root.endings.isMatch
        }

        Art {
            id: sheet

            anchors.horizontalCenter: parent.horizontalCenter
            y: root.endings.makesRoom ? Math.max(root.height * 0.21, 400) : root.height * 0.27
            width: 860
            height: root.endings.makesRoom ? 540 : root.endings.isMatch ? 760 : 480
            kind: root.endings.isShown ? "sheet" : ""
            // Between the others' pictures and what the match has brought.
            scale: root.endings.makesRoom ? Math.min(0.7, (root.height - 830) / 1360) : root.endings.isShown ? 1 : 0.6
            transformOrigin: Item.Top

            Behavior on y { enabled: root.endings.makesRoom; NumberAnimation { duration: 300; easing.type: Easing.OutCubic } }

            Behavior on scale { NumberAnimation { duration: 350; easing.type: Easing.OutBack } }

            PlainText {
                x: 80
                y: 70
                width: parent.width - 160
                height: 90
                isTitle: true
                color: Theme.fadedInk
                text: root.endings.title
                size: Theme.titleText
            }
            PlainText {
                x: 80
                y: 160
                width: parent.width - 160
                height: 170
                isTitle: true
                color: root.endings.won ? Theme.good : Theme.danger
                text: root.endings.result
                size: 130
            }
            PlainText {
                x: 80
                y: 350
                width: parent.width - 160
                height: 70
                color: Theme.ink
                text: root.endings.toWin
                size: Theme.bodyText
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 360
                spacing: 24

                Repeater {
                    model: root.endings.isMatch ? root.endings.points : []

                    Rectangle {
                        width: 84
                        height: 84
                        radius: 42
                        color: modelData === "us" ? Theme.us : modelData === "them" ? Theme.them : "#30000000"
                        border.width: 6
                        border.color: Theme.brass

                        GameText {
                            x: -8
                            y: parent.height + 4
                            width: parent.width + 16
                            height: 40
                            visible: modelData !== ""
                            key: modelData === "us" ? "DOMINO/MATCH_END/WIN" : "DOMINO/MATCH_END/LOSS"
                            size: 30
                            color: Theme.ink
                        }
                    }
                }
            }
            PlainText {
                x: 80
                y: 350
                width: parent.width - 160
                height: 110
                isTitle: true
                color: Theme.ink
                text: root.hud.topbar.usScore + " : " + root.hud.topbar.themScore
                size: 84
                visible: root.endings.isMatch && root.endings.points.length === 0
            }
            Loader {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 540
                active: root.table.offersContinue && root.endings.isMatch && root.endings.canContinue
                sourceComponent: WoodButton {
                    label: "BUTTON/CONTINUE"
                    onClicked: root.table.Continue()
                }
            }
        }
    }
}
