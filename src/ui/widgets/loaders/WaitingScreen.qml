import QtQuick
import Norvane

GlobalLoader {
    id: root

    anchors.fill: parent

    // Nothing behind it can be touched, not even before it can be seen.
    MouseArea {
        anchors.fill: parent
        onWheel: {}
    }

    Loader {
        anchors.fill: parent
        active: root.alpha > 0
        opacity: root.alpha
        sourceComponent: Item {
            Rectangle {
                anchors.fill: parent
                color: Theme.shade
            }

            TurningDomino {
                x: (parent.width - width) / 2
                y: parent.height / 2 - height
                width: 300
                height: 300
            }

            PlainText {
                x: Theme.margin
                y: parent.height / 2 + 40
                width: parent.width - 2 * x
                height: 90
                text: root.loadingText
                size: Theme.titleText
                isTitle: true
                outline: "#80000000"
            }
        }
    }
}
