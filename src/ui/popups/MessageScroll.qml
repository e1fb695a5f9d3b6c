import QtQuick
import Norvane

SheetPopup {
    id: root

    anchors.fill: parent
    contentHeight: column.height

    PopupGround { onClicked: root.OnDisablerClicked() }

    BackCatcher {
        // Also while it is being answered and rolls up, for it still covers the screen.
        visible: root.closesOnTapOutside || !root.areButtonsOn || (root.openness > 0 && root.openness < 1)
        onBack: root.OnDisablerClicked()
    }

    ScrollFrame {
        anchors.centerIn: parent
        openness: root.openness
        contentOpacity: root.contentOpacity
        contentHeight: root.scrollSize
        neededHeight: root.contentHeight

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
                fontSizeMode: Text.FixedSize
                maximumLineCount: 10  // the buttons stay on the screen, whatever somebody calls himself
                elide: Text.ElideRight
            }

            Picture {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: name !== ""
                width: 260
                height: 260
                name: root.picture
            }

            Loader {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: active
                active: root.hasAvatar
                onLoaded: root.avatar = item

                sourceComponent: PlayerAvatar {
                    width: 260
                    hasName: false  // it stands below
                    hasStatus: false
                }
            }

            PlainText {
                width: parent.width
                visible: text !== ""
                text: root.message
                color: Theme.fadedInk
                wraps: true
                fontSizeMode: Text.FixedSize
                maximumLineCount: 10
                elide: Text.ElideRight
            }

            PlainText {
                width: parent.width
                visible: text !== ""
                text: root.question
                color: Theme.ink
                wraps: true
                fontSizeMode: Text.FixedSize
                maximumLineCount: 10
                elide: Text.ElideRight
            }

            // Two side by side; more would be too narrow for their words.
            Grid {
                id: choices

                anchors.horizontalCenter: parent.horizontalCenter
                topPadding: Theme.gap
                spacing: Theme.gap
                columns: root.buttons.length > 2 ? 1 : 2

                Repeater {
                    model: root.buttons

                    WoodButton {
                        width: choices.columns === 1 ? 640 : Math.min(400, (column.width - Theme.gap) / 2)
                        color: modelData.color
                        text: modelData.label
                        isSeen: root.contentOpacity > 0
                        isOn: root.areButtonsOn
                        onClicked: root.ClickButton(index)
                    }
                }
            }
        }
    }
}
