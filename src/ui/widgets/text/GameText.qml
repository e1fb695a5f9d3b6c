import QtQuick
import Norvane

// A localised text, number or name; it draws itself like any other text of the game.
LocalizedTMP {
    id: root

    property alias color: words.color
    property alias size: words.size
    property alias isTitle: words.isTitle
    property alias wraps: words.wraps
    property alias outline: words.outline
    property alias align: words.horizontalAlignment
    property alias alignVertically: words.verticalAlignment

    implicitWidth: words.implicitWidth
    implicitHeight: words.implicitHeight

    PlainText {
        id: words

        width: root.width
        height: root.height
        text: root.text
    }
}
