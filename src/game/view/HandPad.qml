import QtQuick
import Norvane

// The ledge on which the player's own tiles stand, along the table's near edge: it rises from below the screen, and then
// turns its face up.
Art {
    id: root

    property var table
    readonly property bool isUp: table.isReady && table.hand.isPadUp
    readonly property real place: parent.height - height
    property real turned: -1

    height: 186
    y: place + 400
    kind: "panel"
    transform: Scale { origin.y: root.height / 2; yScale: root.turned }

    states: State {
        name: "up"
        when: root.isUp
        PropertyChanges { target: root; y: root.place; turned: 1 }
    }

    transitions: [
        Transition {
            to: "up"
            enabled: root.isUp && !root.table.hand.isPadInstant

            SequentialAnimation {
                NumberAnimation { property: "y"; duration: 200; easing.type: Easing.OutCubic }
                NumberAnimation { property: "turned"; duration: 200; easing.type: Easing.OutCubic }
            }
        },
        Transition {
            from: "up"

            NumberAnimation { properties: "y,turned"; duration: 200; easing.type: Easing.InCubic }
        }
    ]
}
