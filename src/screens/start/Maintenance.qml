import QtQuick
import Norvane

MaintenanceView {
    id: root

    clip: true

    Picture {
        anchors.centerIn: parent
        width: Math.max(parent.width, parent.height * 1080 / 2340)
        height: width * 2340 / 1080
        name: "scenes/sign-in"
    }

    Rectangle {
        anchors.fill: parent
        color: Theme.shade
    }

    Art {
        id: sheet

        anchors.centerIn: parent
        width: 900
        height: words.implicitHeight + 4 * Theme.margin
        kind: "sheet"

        Column {
            id: words

            anchors.centerIn: parent
            width: parent.width - 5 * Theme.margin
            spacing: Theme.margin

            PlainText {
                width: parent.width
                text: root.titleText
                color: Theme.ink
                isTitle: true
                size: Theme.titleText
                wraps: true
                fontSizeMode: Text.FixedSize
                horizontalAlignment: Text.AlignHCenter
            }

            PlainText {
                width: parent.width
                text: root.messageText
                color: Theme.fadedInk
                size: Theme.bodyText
                wraps: true
                fontSizeMode: Text.FixedSize
                horizontalAlignment: Text.AlignHCenter
            }
        }
    }
}
