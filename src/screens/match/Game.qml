import QtQuick
import Norvane

GameView {
    id: root

    Table {
        anchors.fill: parent
        room: root.room
    }
}
