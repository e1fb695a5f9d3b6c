import QtQuick
import Norvane

LinkOpener {
    id: root

    property alias text: words.text  // with <a href="...">links</a>
    property alias color: words.color
    property alias size: words.size

    implicitWidth: words.implicitWidth
    implicitHeight: words.implicitHeight

    PlainText {
        id: words

        width: root.width
        height: root.height
        textFormat: Text.StyledText
        linkColor: Theme.calm
        wraps: true
        onLinkActivated: link => root.Open(link)
    }
}
