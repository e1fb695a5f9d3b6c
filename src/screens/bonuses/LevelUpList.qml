import QtQuick
import Norvane

LevelUpMapView {
    id: root

    function showCurrent() {
        rows.list.positionViewAtIndex(currentRow, ListView.Center)
    }

    onVisibleChanged: showCurrent()
    Component.onCompleted: Qt.callLater(showCurrent)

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
