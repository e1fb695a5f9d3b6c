import QtQuick
import Norvane

// Room for several lines in the player's own words.
Rectangle {
    id: root

    property alias text: editor.text
    property string placeholder  // a key path

    radius: 26
    color: Theme.ivory
    border.width: editor.activeFocus ? 7 : 4
    border.color: editor.activeFocus ? Theme.brass : Theme.fadedInk

    GameText {
        x: 34
        y: 26
        width: parent.width - 68
        visible: editor.text === "" && editor.preeditText === ""
        key: root.placeholder
        align: isRightToLeft ? Text.AlignRight : Text.AlignLeft
        color: Theme.fadedInk
        opacity: 0.6
    }

    // How the text will stand when it is sent.
    PlainText {
        id: sent

        visible: false
        fontSizeMode: Text.FixedSize
        text: editor.text
    }

    Flickable {
        id: page

        anchors.fill: parent
        anchors.margins: 26
        anchors.leftMargin: 34
        anchors.rightMargin: 34
        contentHeight: editor.height
        clip: true

        TextEdit {
            id: editor

            width: parent.width
            height: Math.max(implicitHeight, page.height)
            wrapMode: TextEdit.Wrap
            textFormat: TextEdit.PlainText
            selectByMouse: true
            selectionColor: Theme.brass
            selectedTextColor: Theme.ink
            color: Theme.ink
            font: sent.font
            renderType: Text.QtRendering

            // The line that is being written stays in sight.
            onCursorRectangleChanged: {
                if (cursorRectangle.y < page.contentY)
                    page.contentY = cursorRectangle.y
                else if (cursorRectangle.y + cursorRectangle.height > page.contentY + page.height)
                    page.contentY = cursorRectangle.y + cursorRectangle.height - page.height
            }
        }
    }
}
