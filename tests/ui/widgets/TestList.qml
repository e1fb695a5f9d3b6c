import QtQuick
import Norvane

ListArea {
    width: 1080
    height: 1000
    delegate: Item {
        required property string name
        required property int level

        objectName: name
        width: 1080
        height: 60 + level % 5 * 30
    }
}
