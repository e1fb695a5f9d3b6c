import QtQuick
import Norvane

// The arrow of whatever opens downwards.
Item {
    property color color: Theme.brass

    width: 44
    height: 44

    Behavior on rotation {
        NumberAnimation { duration: Theme.quick * 1000 }
    }

    Repeater {
        model: [{ at: 4, angle: 45 }, { at: 19, angle: -45 }]

        Rectangle {
            x: modelData.at - 3
            y: 18
            width: 28
            height: 9
            radius: 4
            rotation: modelData.angle
            color: parent.color
            antialiasing: true
        }
    }
}
