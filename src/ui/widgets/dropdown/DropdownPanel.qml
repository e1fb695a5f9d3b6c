import QtQuick
import Norvane

// What a DropdownButton unfolds below itself. It keeps to the screen.
Lifted {
    id: root

    required property DropdownButton button
    default property alias buttons: column.data
    readonly property Item holder: column

    isLifted: button.isPanelShown
    onGoneBack: button.Close()

    MouseArea {
        x: -root.x
        y: -root.y
        width: canvas.width
        height: canvas.height
        onPressed: root.button.Close()
    }

    Art {
        readonly property real leftmost: Theme.gap - root.x
        readonly property real rightmost: canvas.width - Theme.gap - width - root.x

        x: Math.max(leftmost, Math.min((root.button.width - width) / 2, rightmost))
        y: root.button.height + 8
        width: column.width + 60
        height: column.height + 60
        kind: "plate"
        clip: true
        opacity: root.button.openness
        transform: Scale { yScale: root.button.openness }

        Column {
            id: column

            x: 30
            y: 30
            spacing: 14
        }
    }
}
