import QtQuick
import Norvane

DominoView {
    id: root

    IconButton {
        x: root.width * 0.705 - width / 2
        y: 222
        icon: "menu"
        visible: !root.isOver
        onClicked: root.GoToGameSettings()
    }
}
