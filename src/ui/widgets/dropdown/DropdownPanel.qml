import QtQuick
import Norvane

// What a DropdownButton unfolds below itself, or above where the screen ends. It keeps to the screen.
Lifted {
    id: root

    required property DropdownButton button
    default property alias buttons: column.data
    readonly property Item holder: column

    isLifted: button.isPanelShown

    TapGround {
        x: -root.x
        y: -root.y
        width: canvas.width
        height: canvas.height
        onTapped: root.button.Close()
    }

    BackCatcher {
        onBack: root.button.Close()
    }

    Art {
        id: panel

        readonly property real leftmost: Theme.gap - root.x
        readonly property real rightmost: canvas.width - Theme.gap - width - root.x

        readonly property real below: root.button.height + 8
        readonly property bool opensUpwards: root.y + below + height > canvas.height - Theme.gap

        x: Math.max(leftmost, Math.min((root.button.width - width) / 2, rightmost))
        y: opensUpwards ? -height - 8 : below
        width: column.width + 60
        height: column.height + 60
        kind: "plate"
        clip: true
        opacity: root.button.openness
        transform: Scale { origin.y: panel.opensUpwards ? panel.height : 0; yScale: root.button.openness }

        Column {
            id: column

            x: 30
            y: 30
            spacing: 14
        }
    }
}
