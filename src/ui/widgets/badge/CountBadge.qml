import QtQuick
import Norvane

Badge {
    id: root

    property string message  // or use Show and Hide

    onMessageChanged: message !== "" ? Show(message) : Hide()

    width: Math.max(56, label.implicitWidth + 28)
    height: 56

    Rectangle {
        anchors.fill: parent
        radius: 28
        color: Theme.danger
        border.width: 4
        border.color: Theme.chalk
    }

    PlainText {
        id: label

        width: parent.width
        height: parent.height
        text: root.badgeText
        size: Theme.smallText
    }
}
