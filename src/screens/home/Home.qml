import QtQuick
import Norvane

HomeView {
    id: root

    gamePicker: picker

    GamePicker {
        id: picker

        width: parent.width
        height: parent.height
        carousel: boards

        Carousel {
            id: boards

            // As high as is good to look at, a little above the middle of what there is. Below the dots hang the
            // lobby's bubbles.
            readonly property real room: picker.height - dots.height - 110

            y: (room - height) * 0.4
            width: parent.width
            height: Math.min(room, 1440)
            contentPanel: panel

            // It gives way under a hand.
            Art {
                id: rope

                x: -20
                y: boards.isHeld ? 21 : 16
                width: parent.width + 40
                height: 28
                kind: "rope"

                Behavior on y {
                    NumberAnimation { duration: 200 }
                }
            }

            Item {
                id: panel

                // On whole pixels the boards stay sharp.
                x: -Math.round(boards.offset.x * canvas.pixelsPerUnit) / canvas.pixelsPerUnit
                y: rope.y + 6
                width: parent.width
                height: parent.height - 22
            }
        }

        PageDots {
            id: dots

            anchors.horizontalCenter: parent.horizontalCenter
            y: boards.y + boards.height
            count: boards.boardCount
            current: boards.selectedBoardIndex
        }

        TrainingRoomButton {
            x: 30
            y: dots.y + (dots.height - height) / 2
            isWanted: boards.selectedBoardIndex === 1 && boards.boardCount > 1
            onClicked: picker.NavigateToTrainingRoom()
        }

        FreeCoinsTile {
            x: parent.width - width - 30
            y: dots.y + (dots.height - height) / 2
        }
    }

    // While a new board is shown to the player, nothing else happens.
    Lifted {
        id: show

        isLifted: boards.isShowing

        MouseArea {
            x: -show.x
            y: -show.y
            width: canvas.width
            height: canvas.height
            onWheel: wheel => wheel.accepted = true
        }
    }
}
