import QtQuick
import Norvane

DuelTopBarNotification {
    id: root

    width: board.width
    height: board.height
    avatar: opponent
    myAvatar: me
    opacity: isAside ? 0 : 1
    enabled: !isAside
    onCallsChanged: calling.restart()

    Behavior on opacity { NumberAnimation { duration: 100 } }

    SequentialAnimation {
        id: calling

        NumberAnimation { target: swords; property: "scale"; to: 1.25; duration: 160; easing.type: Easing.OutQuad }
        SequentialAnimation {
            loops: 3

            NumberAnimation { target: swords; property: "rotation"; to: 12; duration: 60 }
            NumberAnimation { target: swords; property: "rotation"; to: -12; duration: 60 }
        }
        ParallelAnimation {
            NumberAnimation { target: swords; property: "rotation"; to: 0; duration: 120 }
            NumberAnimation { target: swords; property: "scale"; to: 1; duration: 160; easing.type: Easing.InQuad }
        }
    }

    BannerBoard {
        id: board

        banner: root
        hasWords: false
        figure: PlayerAvatar {
            id: opponent

            width: board.figureSize
            hasName: false
            hasStatus: false
            isTappable: true
            onTapped: root.NavigateToProfile()
        }

        PlainText {
            x: board.wordsStart
            y: root.isLow ? 22 : 34
            width: 410
            height: 62
            text: root.sender
            size: Theme.headText
        }

        PlainText {
            x: board.wordsStart
            y: root.isLow ? 84 : 96
            width: root.isLow ? 200 : 410
            height: 50
            text: root.gameMode
            color: Theme.brass
        }

        Row {
            x: board.wordsStart + (root.isLow ? 210 : (410 - width) / 2)
            y: root.isLow ? 80 : 150
            spacing: 12

            Picture {
                width: 58
                height: 58
                name: "ui/coin"
            }

            PlainText {
                height: 58
                text: root.bet
                size: 46
            }
        }

        Item {
            id: swords

            x: board.wordsStart + 418
            y: 64
            width: 110
            height: 110
            visible: !root.isLow

            Picture {
                anchors.fill: parent
                name: "ui/cutlass"
            }

            Picture {
                anchors.fill: parent
                name: "ui/cutlass"
                transform: Scale { origin.x: 55; xScale: -1 }
            }
        }

        PlayerAvatar {
            id: me

            x: board.wordsStart + 536
            y: 60
            width: 120
            visible: !root.isLow
            hasName: false
            hasStatus: false
            isTappable: true
            onTapped: root.NavigateToMyProfile()
        }

        // At a table there is no room for the others, and closing declines.
        IconButton {
            x: parent.width - width - 160
            y: 34
            visible: root.isLow
            isOn: root.areButtonsOn
            color: "green"
            icon: "check"
            onClicked: root.Accept()
        }

        buttons: [
            WoodButton {
                width: 420
                height: 120
                visible: !root.isLow
                color: "red"
                label: "BUTTON/DECLINE"
                isOn: root.areButtonsOn
                onClicked: root.Decline()
            },
            WoodButton {
                width: 420
                height: 120
                visible: !root.isLow
                label: "BUTTON/ACCEPT"
                isOn: root.areButtonsOn
                onClicked: root.Accept()
            }
        ]
    }
}
