import QtQuick
import Norvane

ScrollRectWithHidingMasks {
    id: root

    default property alias content: holder.data
    property color ground: Theme.parchment  // what the content lies on

    clip: true
    contentWidth: width
    contentHeight: holder.childrenRect.height

    Item {
        id: holder

        y: -root.offset.y
        width: root.width
        height: root.height
    }

    Repeater {
        model: [{ isShown: root.isTopMaskShown, angle: 0, at: 0 }, { isShown: root.isBottomMaskShown, angle: 180, at: 1 }]

        Rectangle {
            y: modelData.at * (root.height - height)
            width: root.width
            height: 90
            rotation: modelData.angle
            visible: modelData.isShown && root.contentHeight > root.height
            gradient: Gradient {
                GradientStop { position: 0; color: root.ground }
                GradientStop { position: 1; color: Qt.rgba(root.ground.r, root.ground.g, root.ground.b, 0) }
            }
        }
    }
}
