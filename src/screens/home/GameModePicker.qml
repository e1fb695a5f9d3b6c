import QtQuick
import Norvane

// A drum with the names of the game modes; the one in the middle is played.
GameModePickerView {
    id: root

    cellWidth: 250

    Art {
        anchors.fill: parent
        kind: "drum"
    }

    Item {
        id: window

        property bool isTouched: false

        x: 14
        width: parent.width - 28 - info.width
        height: parent.height
        clip: true

        Repeater {
            model: root.names

            ButtonExt {
                id: cell

                // From -1.5 to 1.5: how many modes it stands away from the middle.
                readonly property real way: {
                    const distance = index - root.wheelPosition
                    return distance - root.names.length * Math.round(distance / root.names.length)
                }
                readonly property real nearness: Math.max(0, 1 - Math.abs(way))

                x: window.width / 2 + way * root.cellWidth * (1 - 0.08 * Math.abs(way)) - width / 2
                width: root.cellWidth
                height: window.height
                visible: Math.abs(way) < 1.45
                audioClip: "none"
                onIsPressedChanged: window.isTouched = isPressed
                onClicked: root.SelectCell(index)

                GameText {
                    x: 12
                    y: 12
                    width: parent.width - 24
                    height: parent.height - 24
                    key: modelData
                    isTitle: true
                    size: 46
                    color: Theme.chalk
                    opacity: 0.4 + 0.6 * cell.nearness
                    scale: 0.72 + 0.28 * cell.nearness
                }
            }
        }
    }

    // The frame of the chosen one glows while a finger is on the drum.
    Rectangle {
        x: window.x + (window.width - width) / 2
        y: 9
        width: root.cellWidth + 6
        height: parent.height - 18
        radius: 20
        color: "transparent"
        border { width: 5; color: root.isHeld || window.isTouched ? "#fff0b8" : Theme.brass }
    }

    ButtonExt {
        id: info

        anchors.right: parent.right
        width: 120
        height: parent.height
        audioClip: "infoButton_click"
        onClicked: root.ShowTooltip(canvas.mapFromItem(info, width / 2, 0))

        GameText {
            y: parent.height * 0.1
            width: parent.width - 8
            height: 36
            key: "GAME_MODE/RULES"
            size: 30
        }

        Picture {
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height * 0.1 + 36
            width: Math.min(62, parent.height - y - 10)
            height: width
            name: "icons/info"
            opacity: info.isPressed ? 0.7 : 1
        }
    }
}
