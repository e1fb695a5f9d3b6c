import QtQuick
import Norvane

// A wooden board on two ropes: the tier's picture, the two matches, who plays, by which rules, and what there is to win.
// On a short screen everything moves closer together.
Item {
    id: root

    required property BaseGameBoardView board
    readonly property alias leftTile: left
    readonly property alias rightTile: right
    readonly property alias wheel: modes
    default property alias pinned: picture.data  // on the tier's picture

    readonly property real hanging: 70           // length of the ropes
    readonly property real air: Math.max(0, Math.min(1, (height - 860) / 420))
    readonly property real gap: Math.max(10, (inside.height - picture.height - left.height - players.height - modes.height - play.height) / 4)
    readonly property GameRoomTileView tile: board.selectedTile

    // Without a graphics card whatever stands aslant takes longer to draw than all the rest.
    readonly property bool canTurn: GraphicsInfo.api !== GraphicsInfo.Software
    // Where the ropes' ends are.
    readonly property real lag: {
        const way = -hanging * Math.sin(board.handleAngle * Math.PI / 180)
        return Math.round(way * canvas.pixelsPerUnit) / canvas.pixelsPerUnit
    }

    function between(least, most) {
        return Math.round(least + (most - least) * air)
    }

    width: parent.width
    height: parent.height
    opacity: board.shown
    transformOrigin: Item.Top
    rotation: canTurn ? board.boardAngle : 0

    Repeater {
        model: [150, 710]

        Item {
            x: modelData + (root.canTurn ? 0 : root.lag)
            width: 0
            transformOrigin: Item.Top
            rotation: root.canTurn ? root.board.handleAngle : 0

            Art {
                x: -13
                y: -4
                width: 26
                height: root.hanging + 22
                kind: "rope/upright"
            }
        }
    }

    Art {
        x: root.lag
        y: root.hanging
        width: parent.width
        height: parent.height - y
        kind: "panel"
    }

    Item {
        id: inside

        x: 48 + root.lag
        y: root.hanging + 44
        width: parent.width - 96
        height: parent.height - y - 48

        Art {
            id: picture

            width: parent.width
            height: root.between(130, 340)
            kind: root.board.tierId === "" ? "" : "tier/" + root.board.tierId
        }

        Rectangle {
            x: 10
            y: picture.height - height - 10
            width: parent.width - 20
            height: name.height
            visible: picture.kind !== ""
            gradient: Gradient {
                orientation: Gradient.Horizontal

                GradientStop { position: 0; color: "#002a1406" }
                GradientStop { position: 0.2; color: "#e02a1406" }
                GradientStop { position: 0.8; color: "#e02a1406" }
                GradientStop { position: 1; color: "#002a1406" }
            }
        }

        GameText {
            id: name

            y: picture.height - height - (isRightToLeft ? 18 : 10)  // Arabic letters reach lower
            width: parent.width
            height: root.between(84, 110)
            key: root.board.titleKey
            isTitle: true
            size: root.between(64, 84)
            outline: "#2a1406"
        }

        GameRoomTile {
            id: left

            y: picture.height + root.gap
            width: (parent.width - 24) / 2
            height: root.between(226, 310)
        }

        GameRoomTile {
            id: right

            x: left.width + 24
            y: left.y
            width: left.width
            height: left.height
        }

        PlayersSwitch {
            id: players

            y: left.y + left.height + root.gap
            width: parent.width
            height: root.between(90, 120)
        }

        GameModePicker {
            id: modes

            y: players.y + players.height + root.gap
            width: parent.width
            height: root.between(92, 132)
        }

        Prize {
            y: play.y
            width: 300
            height: play.height
            visible: amount !== ""
            amount: root.tile ? root.tile.rewardText : ""
        }

        WoodButton {
            id: play

            readonly property bool isAlone: !root.tile || root.tile.rewardText === ""

            x: isAlone ? 100 : 320
            y: parent.height - height
            width: parent.width - x - (isAlone ? 100 : 0)
            height: root.between(124, 176)
            label: root.board.tierId === "singlePlayer" ? "BUTTON/PLAY_SINGLE_PLAYER" : "BUTTON/PLAY"
            size: Theme.titleText
            isOn: root.tile !== null && !root.tile.isLocked
            onClicked: root.board.Play()
        }
    }

    // Beside the front, a board is one large button.
    ButtonExt {
        anchors.fill: parent
        visible: !root.board.isInFront
        audioClip: "none"
        onClicked: root.board.Approach()
    }
}
