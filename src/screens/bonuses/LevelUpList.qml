import QtQuick
import Norvane

LevelUpMapView {
    id: root

    onVisibleChanged: rows.list.positionViewAtIndex(currentRow, ListView.Center)

    ListArea {
        id: rows

        anchors.fill: parent
        model: root.levels
        spacing: 14
        delegate: LevelRow {
            width: rows.width
            playersLevel: root.level
            progress: root.progress
        }
    }
}
