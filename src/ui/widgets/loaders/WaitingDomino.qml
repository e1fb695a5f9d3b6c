import QtQuick
import Norvane

LocalLoader {
    id: root

    property bool isWaiting: false

    onIsWaitingChanged: isWaiting ? Show() : Hide(false)

    implicitWidth: 140
    implicitHeight: 140

    TurningDomino {
        anchors.fill: parent
        visible: root.alpha > 0
        opacity: root.alpha
    }
}
