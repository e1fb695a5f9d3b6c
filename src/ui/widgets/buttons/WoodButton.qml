import QtQuick
import Norvane

ButtonExt {
    id: root

    property string color: "green"
    property string label        // a key path
    property var labelValues: []
    property string text         // or a text as it stands
    property real size: Theme.headText
    property alias isSeen: face.isSeen

    implicitWidth: 380
    implicitHeight: 130

    LocalizedTMP {
        id: localised

        key: root.label
        values: root.labelValues
    }

    WoodFace {
        id: face

        button: root
        color: root.color
        text: root.text !== "" ? root.text : localised.text
        size: root.size
    }
}
