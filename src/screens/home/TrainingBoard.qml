import QtQuick
import Norvane

SinglePlayerGameBoardView {
    id: root

    width: 860
    leftGameTile: face.leftTile
    rightGameTile: face.rightTile
    gameModePicker: face.wheel

    GameBoardFace {
        id: face

        board: root
    }
}
