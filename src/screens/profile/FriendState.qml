import QtQuick
import Norvane

// Tells how two players stand to each other, and opens what can be done about it.
DropdownButton {
    id: root

    default property alias buttons: unfolded.buttons
    property string label  // a key path
    property string icon

    panel: unfolded.holder

    ButtonExt {
        id: tap

        anchors.fill: parent
        onClicked: root.ShowOrHide()

        WoodFace {
            button: tap
            color: "blue"
            text: words.text
            textStart: 110
            textEnd: 80
            size: Theme.bodyText
        }

        LocalizedTMP {
            id: words

            key: root.label
        }

        Picture {
            x: 26
            y: (parent.height - height) / 2 - 8
            width: 72
            height: 72
            name: root.icon
        }

        Chevron {
            x: parent.width - width - 26
            y: (parent.height - height) / 2 - 8
            color: Theme.chalk
            rotation: root.isOpened ? 180 : 0
        }
    }

    DropdownPanel {
        id: unfolded

        button: root
    }
}
