import QtQuick
import Norvane

// A picture with its number.
Row {
    property string icon
    property string text

    spacing: 18

    Picture {
        width: 84
        height: 84
        name: parent.icon
    }

    PlainText {
        height: 84
        text: parent.text
        isTitle: true
        size: Theme.headText
    }
}
