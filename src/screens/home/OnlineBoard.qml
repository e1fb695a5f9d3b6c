import QtQuick
import Norvane

DynamicGameBoardView {
    id: root

    width: 860
    leftGameTile: face.leftTile
    rightGameTile: face.rightTile
    gameModePicker: face.wheel
    xpBoosterExpireTimer: booster

    GameBoardFace {
        id: face

        board: root

        CountDown {
            id: booster

            x: (parent.width - width) / 2
            y: 14
            visible: false
        }
    }
}
