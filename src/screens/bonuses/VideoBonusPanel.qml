import QtQuick
import Norvane

VideoBonusView {
    id: root

    implicitHeight: 660
    visible: !isLoaded || boxes.length > 0
    timer: board.timer

    BonusPanel {
        id: board

        anchors.fill: parent
        title: "FREE_COINS/VIDEO_BONUS/TITLE"
        description: root.action === "skippies" ? "" : "FREE_COINS/VIDEO_BONUS/DESCRIPTION"

        Repeater {
            model: root.boxes

            VideoBonusBox {
                readonly property real step: (board.width - 60) / Math.max(3, root.boxes.length)

                x: step * index + 6
                width: step - 12
                height: parent.height
                place: index
                box: modelData
                action: modelData.isNext ? root.action : ""
                skippiesCost: root.skippiesCost
                isBusy: root.isBusy
                onTapped: root.Act()
            }
        }

        WaitingRing {
            anchors.centerIn: parent
            visible: !root.isLoaded
        }
    }
}
