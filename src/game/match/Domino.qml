import QtQuick
import Norvane

DominoView {
    id: root

    IconButton {
        x: root.width - width - 20
        y: 204
        icon: "menu"
        visible: !root.isOver
        onClicked: root.GoToGameSettings()
    }
}
