import QtQuick
import Norvane

DominoView {
    id: root

    IconButton {
        x: root.width - width - 20
        y: 204
        icon: "menu"
        onClicked: root.GoToGameSettings()
    }
}
