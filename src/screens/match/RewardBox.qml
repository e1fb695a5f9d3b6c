import QtQuick
import Norvane

// A reward, ticked off once it is collected.
Appearing {
    id: root

    property string icon
    property string amount
    property bool isCollected: false
    property color amountColor: Theme.chalk

    width: 380
    height: 150

    Art {
        anchors.fill: parent
        kind: "plate"
    }

    // Once collected, the tick stands on the picture and leaves the number to be read.
    Row {
        anchors.centerIn: parent
        spacing: 20

        Item {
            width: 92
            height: 92

            Picture {
                anchors.fill: parent
                name: root.icon
                opacity: root.isCollected ? 0.35 : 1

                Behavior on opacity { NumberAnimation { duration: 200 } }
            }

            Picture {
                anchors.fill: parent
                name: "icons/check"
                opacity: root.isCollected ? 1 : 0
                visible: opacity > 0

                Behavior on opacity { NumberAnimation { duration: 200 } }
            }
        }

        PlainText {
            height: 92
            text: "+" + root.amount
            color: root.amountColor
            isTitle: true
            size: Theme.headText
            opacity: root.isCollected ? 0.6 : 1

            Behavior on opacity { NumberAnimation { duration: 200 } }
        }
    }
}
