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
    readonly property real gap: between(16, 30)
    readonly property GameRoomTileView tile: board.selectedTile

    function between(least, most) {
        return Math.round(least + (most - least) * air)
    }

    anchors.fill: parent
    opacity: board.shown
    transformOrigin: Item.Top
    rotation: board.boardAngle

    Repeater {
        model: [150, 710]

        Item {
            x: modelData
            width: 0
            transformOrigin: Item.Top
            rotation: root.board.handleAngle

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
        y: root.hanging
        width: parent.width
        height: parent.height - y
        kind: "panel"
    }

    Item {
        id: inside

        x: 48
        y: root.hanging + 44
        width: parent.width - 2 * x
        height: parent.height - y - 48

        Art {
            id: picture

            width: parent.width
            height: root.between(130, 300)
            kind: root.board.tierId === "" ? "" : "tier/" + root.board.tierId
        }

        GameText {
            y: picture.height - height + 14
            width: parent.width
            height: root.between(84, 110)
            key: root.board.titleKey
            isTitle: true
            size: root.between(64, 84)
            outline: "#2a1406"
        }

        GameRoomTile {
            id: left

            y: picture.height + root.gap + 10
            width: (parent.width - 24) / 2
            height: root.between(236, 300)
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
            height: root.between(90, 110)
        }

        GameModePicker {
            id: modes

            y: players.y + players.height + root.gap
            width: parent.width
            height: root.between(96, 120)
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
            height: root.between(130, 170)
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
