import QtQuick
import Norvane

RegAdventBonusView {
    id: root

    timer: countDown
    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2 }

    PopupGround {}

    PopupBoard {
        readonly property real fit: Math.min(1, (root.height - 60) / height)

        height: pages.y + pages.height + 60
        scale: fit
        onClosed: root.Exit()

        ShapedTitle {
            x: 170
            y: 30
            width: parent.width - 340
            height: 110
            label: "LOGIN_BONUS/TITLE"
        }

        GameText {
            x: 40
            y: 146
            width: parent.width - 80
            height: 84
            key: "LOGIN_BONUS/DESCRIPTION"
            wraps: true
            size: 34
            color: Theme.parchment
        }

        CountDown {
            id: countDown

            anchors.horizontalCenter: parent.horizontalCenter
            y: 242
            visible: false
        }

        // Three rows can be seen at a time.
        ScrollArea {
            id: pages

            x: 40
            y: 336
            width: parent.width - 80
            height: Math.min(grid.height, 3 * grid.row - grid.spacing)
            // It opens where the next gift is.
            onContentHeightChanged: {
                const next = root.days.findIndex(day => day.state !== "collected")
                const hidden = contentHeight - height
                if (hidden > 0)
                    verticalNormalizedPosition = 1 - Math.min(1, Math.floor(Math.max(0, next) / 3) * grid.row / hidden)
            }

            // Three in a row; the last one is broad: it has what is left of its row, or a row of its own.
            Flow {
                id: grid

                readonly property real cell: (width - 2 * spacing) / 3
                readonly property real row: 330 + spacing
                readonly property int rest: root.days.length % 3

                width: parent.width
                spacing: 18

                Repeater {
                    model: root.days.length  // each box stays when its state changes: the gifts fly from it

                    CalendarDay {
                        id: box

                        readonly property bool isLast: index === root.days.length - 1
                        readonly property int cells: !isLast ? 1 : grid.rest === 2 ? 2 : 3

                        width: grid.cell * cells + grid.spacing * (cells - 1) - 0.1
                        height: grid.row - grid.spacing
                        day: root.days[index] ?? {}
                        isNew: index === root.newlyCollected
                        isOn: day.state === "ready" && !root.isClaiming
                        onClicked: root.Claim(box)
                    }
                }
            }
        }
    }
}
