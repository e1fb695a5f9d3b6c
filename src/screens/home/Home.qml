import QtQuick
import Norvane

HomeView {
    id: root

    // The lobby's frame has its bars there.
    readonly property real above: 250
    readonly property real below: 240

    gamePicker: picker

    GamePicker {
        id: picker

        readonly property real room: root.height - root.above - root.below

        y: root.above
        width: parent.width
        height: room
        carousel: boards

        Carousel {
            id: boards

            // As high as is good to look at, in the middle of what there is.
            readonly property real wanted: Math.min(picker.room - dots.height, 1420)

            y: (picker.room - dots.height - wanted) * 0.4
            width: parent.width
            height: wanted
            contentPanel: panel

            Art {
                id: rope

                x: -20
                y: boards.isHeld ? 19 : 14
                width: parent.width + 40
                height: 26
                kind: "rope"

                Behavior on y {
                    NumberAnimation { duration: 200 }
                }
            }

            Item {
                id: panel

                // On whole pixels the boards stay sharp.
                x: -Math.round(boards.offset.x * canvas.pixelsPerUnit) / canvas.pixelsPerUnit
                y: rope.y
                width: parent.width
                height: parent.height - 20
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
            x: 40
            y: dots.y + (dots.height - height) / 2
            isWanted: boards.selectedBoardIndex === 1 && boards.boardCount > 1
            onClicked: picker.NavigateToTrainingRoom()
        }
    }

    Lifted {
        width: canvas.width
        height: canvas.height
        isLifted: boards.isShowing

        MouseArea {
            anchors.fill: parent
            onWheel: wheel => wheel.accepted = true
        }
    }
}
