import QtQuick
import Norvane

ListArea {
    property int taps: 0

    width: 1080
    height: 1000
    delegate: ButtonExt {
        required property string name
        required property int level

        objectName: name
        width: 1080
        height: 60 + level % 5 * 30
        onClicked: ++ListView.view.parent.taps
    }
}
