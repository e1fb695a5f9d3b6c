import QtQuick
import Norvane

SinglePlayerDominoView {
    id: root

    IconButton {
        x: root.width - width - 20
        y: 204
        icon: "menu"
        onClicked: root.GoToGameSettings()
    }
}
