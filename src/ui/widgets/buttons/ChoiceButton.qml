import QtQuick
import Norvane

SelectableButton {
    id: root

    property string label  // a key path

    implicitWidth: 300
    implicitHeight: Theme.touch

    WoodFace {
        button: root
        color: root.isSelected ? "yellow" : "wood"
        text: localised.text
        size: Theme.bodyText
    }

    LocalizedTMP {
        id: localised

        key: root.label
    }
}
