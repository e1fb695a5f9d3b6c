import QtQuick
import Norvane

ButtonExtVipAndLevelRequired {
    id: root

    property string color: "green"
    property string label                                 // key paths
    property string lockedLabel: "GAME_BOARD/LEVEL_UNLOCK"  // with a place for the level

    implicitWidth: 560
    implicitHeight: 130

    LocalizedTMP {
        id: open

        key: root.label
    }

    LocalizedTMP {
        id: locked

        key: root.lockedLabel
        values: [String(root.levelRequired)]
    }

    WoodFace {
        button: root
        color: root.color
        text: root.isLocked ? locked.text : open.text
        textStart: root.isLocked ? 116 : 34
    }

    Picture {
        x: 30
        y: (parent.height - height) / 2 - 8
        width: 76
        height: 76
        visible: root.isLocked
        name: "icons/lock"
    }
}
