import QtQuick
import Norvane

SheetPopup {
    id: root

    anchors.fill: parent

    PopupGround {
        anchors.fill: parent
        onClicked: root.OnDisablerClicked()
    }

    ScrollFrame {
        anchors.centerIn: parent
        openness: root.openness
        contentOpacity: root.contentOpacity
        contentHeight: column.height

        Column {
            id: column

            width: parent.width
            spacing: Theme.gap

            PlainText {
                width: parent.width
                visible: text !== ""
                text: root.title
                isTitle: true
                size: Theme.titleText
                color: Theme.ink
                wraps: true
            }

            Picture {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: name !== ""
                width: 260
                height: 260
                name: root.picture
            }

            PlainText {
                width: parent.width
                visible: text !== ""
                text: root.message
                color: Theme.fadedInk
                wraps: true
            }

            PlainText {
                width: parent.width
                visible: text !== ""
                text: root.question
                color: Theme.ink
                wraps: true
            }

            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                topPadding: Theme.gap
                spacing: Theme.gap

                Repeater {
                    model: root.buttons

                    WoodButton {
                        width: Math.min(400, (column.width - Theme.gap * (root.buttons.length - 1)) / root.buttons.length)
                        color: modelData.color
                        text: modelData.label
                        isOn: root.areButtonsOn
                        onClicked: root.ClickButton(index)
                    }
                }
            }
        }
    }
}
