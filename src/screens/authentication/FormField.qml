import QtQuick
import Norvane

// A field of a form, named by a text of the game.
InputField {
    id: root

    property string label  // a key path

    width: parent.width
    placeholder: words.text

    GameText {
        id: words

        visible: false
        key: root.label
    }
}
