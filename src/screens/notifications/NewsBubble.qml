import QtQuick
import Norvane

TooltipNotification {
    id: root

    readonly property real arrow: 24

    // Near the screen's edges it reaches towards the middle.
    x: Math.max(Theme.gap, Math.min(canvas.width - width - Theme.gap, position.x - width / 2))
    y: isBelow ? position.y + arrow - 10 : position.y - height - arrow + 10
    width: label.width + 60
    height: 84
    // It grows away from the edge that is near.
    transformOrigin: {
        const tip = (position.x - x) / width
        if (tip < 0.35)
            return isBelow ? Item.TopLeft : Item.BottomLeft
        if (tip > 0.65)
            return isBelow ? Item.TopRight : Item.BottomRight
        return isBelow ? Item.Top : Item.Bottom
    }
    isResting: !Graphics.isLively
    opacity: isShown ? 1 : 0
    scale: isShown ? 1 : 0.2
    onCallsChanged: shaking.restart()

    Behavior on opacity { NumberAnimation { duration: 200 } }
    Behavior on scale { NumberAnimation { duration: 200; easing.type: Easing.OutCubic } }

    SequentialAnimation {
        id: shaking

        ParallelAnimation {
            NumberAnimation { target: bubble; property: "scale"; to: 1.2; duration: 250 }
            SequentialAnimation {
                loops: 5

                NumberAnimation { target: bubble; property: "rotation"; to: 4; duration: 50 }
                NumberAnimation { target: bubble; property: "rotation"; to: -4; duration: 50 }
            }
        }
        ParallelAnimation {
            NumberAnimation { target: bubble; property: "scale"; to: 1; duration: 250 }
            NumberAnimation { target: bubble; property: "rotation"; to: 0; duration: 100 }
        }
    }

    ButtonExt {
        id: bubble

        anchors.fill: parent
        transformOrigin: root.transformOrigin
        onClicked: root.tapped()

        Rectangle {
            x: Math.max(24, Math.min(parent.width - 60, root.position.x - root.x - width / 2))
            y: root.isBelow ? -12 : parent.height - 24
            width: 36
            height: 36
            rotation: 45
            color: face.color
            border.width: 4
            border.color: Theme.brass
        }

        Rectangle {
            id: face

            anchors.fill: parent
            radius: 26
            color: root.isGain ? Theme.good : Theme.calm
            border.width: 4
            border.color: Theme.brass
        }

        Rectangle {
            x: Math.max(24, Math.min(parent.width - 60, root.position.x - root.x - width / 2))
            y: root.isBelow ? -6 : parent.height - 30
            width: 36
            height: 36
            rotation: 45
            color: face.color
        }

        GameText {
            id: label

            x: 30
            width: Math.min(implicitWidth, 520)
            height: parent.height
            key: root.words
            size: 34
            outline: "#60000000"
        }
    }
}
