import QtQuick
import Norvane

// In the middle of what it lies in, unless it is told another place.
LocalLoader {
    id: root

    property bool isWaiting: false

    onIsWaitingChanged: isWaiting ? Show() : Hide(false)

    x: parent ? (parent.width - width) / 2 : 0
    y: parent ? (parent.height - height) / 2 : 0
    implicitWidth: 140
    implicitHeight: 140

    TurningDomino {
        anchors.fill: parent
        visible: root.alpha > 0
        opacity: root.alpha
    }
}
