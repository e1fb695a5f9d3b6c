import QtQuick
import Norvane

LocalLoader {
    id: root

    implicitWidth: 140
    implicitHeight: 140

    TurningDomino {
        anchors.fill: parent
        visible: root.alpha > 0
        opacity: root.alpha
    }
}
