import QtQuick
import Norvane

Item {
    Table {
        anchors.fill: parent
        objectName: "talk"
    }
}
