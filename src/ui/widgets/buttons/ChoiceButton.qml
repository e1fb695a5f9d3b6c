import QtQuick
import Norvane

SelectableButton {
    id: root

    property string label  // a key path

    implicitWidth: 300
    implicitHeight: Theme.touch

    WoodFace {
        anchors.fill: parent
        button: root
        color: root.isSelected ? "yellow" : "wood"
        text: localised.text
        size: Theme.bodyText
    }

    GameText {
        id: localised

        visible: false
        key: root.label
    }
}
