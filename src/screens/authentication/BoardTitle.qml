import QtQuick
import Norvane

// What a board is for, with the way back beside it.
Item {
    id: root

    property string label  // a key path

    signal goBack

    width: parent.width
    height: Theme.touch

    BackButton {
        margin: 0
        onClicked: root.goBack()
    }

    GameText {
        x: Theme.touch + 10
        width: parent.width - 2 * x
        height: parent.height - 10
        key: root.label
        isTitle: true
        size: Theme.titleText
        color: Theme.brass
    }
}
