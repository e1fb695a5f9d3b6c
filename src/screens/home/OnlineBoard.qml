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

        Row {
            x: (parent.width - width) / 2
            y: 14
            spacing: 8

            Loader {
                active: booster.visible
                sourceComponent: Art {
                    width: words.x + words.width + 26
                    height: booster.height
                    kind: "plate"

                    XpStar {
                        x: 10
                        width: 68
                        height: 68
                    }

                    GameText {
                        id: words

                        x: 88
                        width: Math.min(implicitWidth, 300)
                        height: parent.height - 4
                        key: "STORE/XP_BOOSTER_ACTIVATED"
                        size: Theme.smallText
                    }
                }
            }

            CountDown {
                id: booster

                visible: false
            }
        }
    }
}
