import QtQuick
import Norvane

ButtonExtVipRequired {
    id: root

    property string color: "green"
    property string label  // a key path

    implicitWidth: 420
    implicitHeight: 130

    LocalizedTMP {
        id: localised

        key: root.label
    }

    WoodFace {
        button: root
        color: root.color
        text: localised.text
        textStart: 116
    }

    Picture {
        x: 30
        y: (parent.height - height) / 2 - 8 + (root.isPressed ? 10 : 0)
        width: 76
        height: 76
        name: "icons/crown"
    }
}
