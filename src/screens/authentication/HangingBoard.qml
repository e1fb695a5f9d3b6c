import QtQuick
import Norvane

// A board on two ropes under the house's sign. It is as high as what stands on it.
Item {
    id: root

    default property alias content: column.data

    x: (canvas.width - width) / 2
    y: plan.boardY
    width: 900
    height: column.height + 110
    transformOrigin: Item.Top

    SignInPlan {
        id: plan
    }

    Repeater {
        model: 2

        Art {
            x: 90 + index * (root.width - 210)
            y: -height + 20
            width: 30
            height: plan.boardY - plan.signY - plan.signHeight + 46
            kind: "rope/upright"
        }
    }

    Art {
        anchors.fill: parent
        kind: "panel"
    }

    Column {
        id: column

        x: 70
        y: 55
        width: parent.width - 140
        spacing: Theme.gap
    }
}
