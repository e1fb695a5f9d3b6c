import QtQuick
import Norvane

SinglePlayerGameView {
    Table {
        anchors.fill: parent
        room: "training"
    }
}
