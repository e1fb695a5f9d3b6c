import QtQuick
import Norvane

TournamentSummaryView {
    id: root

    readonly property bool hasLost: outcome === "lost" || outcome === "draw"

    looks: picture
    status: clock
    points: words
    cup: trophy
    myRow: mine

    TournamentLooks {
        id: picture

        missingText: "MISSING LOCAIZATION"
    }

    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.darker(picture.color, 1.3) }
            GradientStop { position: 1; color: Qt.darker(picture.color, 3.4) }
        }
    }

    RawImage {
        anchors.fill: parent
        opacity: 0.5
        texture: picture.image
    }

    PlainText {
        x: 60
        y: 40
        width: parent.width - 120
        height: 100
        text: picture.title
        isTitle: true
        size: 76
        outline: "#c0140a04"
    }

    TournamentClock {
        id: clock

        anchors.horizontalCenter: parent.horizontalCenter
        y: 146
    }

    // The cup, in a light that tells how it went.
    Item {
        id: cup

        anchors.horizontalCenter: parent.horizontalCenter
        y: 244
        width: 250
        height: 250

        Picture {
            id: glow

            anchors.centerIn: parent
            width: 560
            height: 560
            opacity: 0
            name: "ui/rays"
        }

        Picture {
            id: trophy

            anchors.fill: parent
            name: root.hasLost ? "icons/trophy-broken" : "icons/trophy"
        }

        ParallelAnimation {
            running: root.outcome === "won"

            NumberAnimation { target: glow; property: "opacity"; to: 0.85; duration: 500 }
            NumberAnimation { target: glow; property: "rotation"; from: 90; to: 0; duration: 3000; easing.type: Easing.OutQuad }
            SequentialAnimation {
                NumberAnimation { target: trophy; property: "scale"; to: 1.25; duration: 300; easing.type: Easing.OutBack }
                PauseAnimation { duration: 1900 }
                NumberAnimation { target: trophy; property: "scale"; to: 1; duration: 300; easing.type: Easing.InOutQuad }
            }
        }

        SequentialAnimation {
            running: root.hasLost

            NumberAnimation { target: trophy; property: "rotation"; to: -14; duration: 160; easing.type: Easing.OutQuad }
            NumberAnimation { target: trophy; property: "rotation"; to: 10; duration: 220; easing.type: Easing.InOutQuad }
            NumberAnimation { target: trophy; property: "rotation"; to: -6; duration: 260; easing.type: Easing.InOutQuad }
        }

        // Arrows rise after a won match and sink after a lost one.
        Repeater {
            model: root.outcome === "" ? 0 : 6

            Picture {
                id: arrow

                readonly property bool rises: root.outcome === "won"
                readonly property real home: (index * 67) % 130

                x: index < 3 ? -230 + index * 72 : 280 + (index - 3) * 72
                width: 60
                height: 60
                opacity: 0
                name: rises ? "ui/arrow-up" : "ui/arrow-down"

                SequentialAnimation {
                    running: true

                    PauseAnimation { duration: (index * 170) % 700 }
                    ParallelAnimation {
                        NumberAnimation {
                            target: arrow
                            property: "y"
                            from: arrow.home + (arrow.rises ? 70 : -70)
                            to: arrow.home
                            duration: 1100
                            easing.type: Easing.OutQuad
                        }
                        SequentialAnimation {
                            NumberAnimation { target: arrow; property: "opacity"; to: 0.9; duration: 200 }
                            PauseAnimation { duration: 700 }
                            NumberAnimation { target: arrow; property: "opacity"; to: 0; duration: 200 }
                        }
                    }
                }
            }
        }
    }

    GameText {
        id: words

        x: 60
        y: 506
        width: parent.width - 120
        height: 80
        isTitle: true
        size: 56
        color: root.hasLost ? "#ffb49c" : "#ffe9b0"
        outline: "#c0140a04"
    }

    // My way through the ranking.
    Rectangle {
        anchors.fill: board
        radius: 36
        color: "#80140a04"
    }

    ScrollArea {
        id: board

        readonly property real step: 150
        readonly property int passed: Math.floor(offset.y / step)

        // Every row can stand in the middle.
        function showMiddleRow() {
            verticalNormalizedPosition = 1 - root.middleRow / Math.max(1, root.rows.length - 1)
        }

        x: 40
        y: 604
        width: parent.width - 80
        height: parent.height - y - 220
        enabled: !root.isMoving
        onPassedChanged: root.OnRowPassed()
        onContentHeightChanged: showMiddleRow()

        Connections {
            target: root
            function onMiddleRowChanged() { board.showMiddleRow() }
        }

        Item {
            width: board.width
            height: board.height + Math.max(0, root.rows.length - 1) * board.step

            Repeater {
                model: root.rows

                LeaderboardRow {
                    readonly property real place: y - board.offset.y
                    // Until he has come there his place is free: he is seen once.
                    readonly property bool isFree: modelData.isMe && root.isMoving

                    y: (board.height - height) / 2 + index * board.step
                    width: board.width
                    height: 144
                    visible: modelData.rank > 0 && !isFree && place > -height && place < board.height
                    isPodium: false
                    player: modelData.player
                    score: modelData.score
                    rank: modelData.rank
                    isMe: modelData.isMe
                    tab: "tournament"
                }
            }
        }
    }

    // It stands over the list until that has come to its place.
    LeaderboardRow {
        id: mine

        readonly property bool isShown: root.isMoving || root.rows.length === 0

        x: board.x + 20
        y: board.y + (board.height - height) / 2
        width: board.width - 40
        height: 144
        scale: root.isMoving ? 1.04 : 1
        opacity: isShown && root.me.player !== undefined ? 1 : 0
        visible: opacity > 0
        isPodium: false
        player: root.me.player !== undefined ? root.me.player : ({})
        score: root.score
        rank: root.rank
        isMe: true
        tab: "tournament"

        Behavior on opacity { enabled: !mine.isShown; NumberAnimation { duration: 200 } }
        Behavior on scale { NumberAnimation { duration: 400 } }
    }

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - 180
        spacing: 40

        WoodButton {
            width: 440
            height: 140
            color: "yellow"
            label: "BUTTON/QUIT"
            onClicked: root.LeaveForTournament()
        }

        WoodButton {
            width: 440
            height: 140
            visible: clock.phase !== "ended" && clock.phase !== "upcoming"
            label: "TOURNAMENTS/PLAY_AGAIN"
            onClicked: root.PlayAgain()
        }
    }
}
