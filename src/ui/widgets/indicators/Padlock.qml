import QtQuick
import Norvane

Lockpad {
    id: root

    implicitWidth: 140
    implicitHeight: 140

    Picture {
        y: 50 * root.fall
        width: parent.width
        height: parent.height
        rotation: -20 * root.fall
        opacity: 1 - root.fall
        name: root.isOpen ? "icons/lock-open" : "icons/lock"
    }
}
