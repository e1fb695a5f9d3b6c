import QtQuick
import Norvane

// Words that can be tapped.
ButtonExt {
    id: root

    property string label  // a key path
    property alias size: words.size

    implicitWidth: words.implicitWidth + 40
    implicitHeight: 80

    GameText {
        id: words

        anchors.fill: parent
        key: root.label
        size: Theme.bodyText
        color: Theme.brass
        opacity: root.isPressed ? 0.6 : 1
    }

    Rectangle {
        x: 20
        y: parent.height / 2 + words.size * 0.55
        width: parent.width - 40
        height: 3
        color: Theme.brass
        opacity: words.opacity * 0.6
    }
}
