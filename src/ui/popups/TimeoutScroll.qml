import QtQuick
import Norvane

PlayerTimeoutPopup {
    id: root

    anchors.fill: parent

    PopupGround {}

    ScrollFrame {
        anchors.centerIn: parent
        openness: root.openness
        contentOpacity: root.contentOpacity
        contentHeight: column.height

        Column {
            id: column

            width: parent.width
            spacing: Theme.gap

            GameText {
                width: parent.width
                key: "DOMINO/TIMEOUT_POPUP/WARNING"
                isTitle: true
                size: Theme.titleText
                color: Theme.danger
            }

            GameText {
                width: parent.width
                key: "DOMINO/TIMEOUT_POPUP/TIMEOUT_MESSAGE"
                wraps: true
                color: Theme.fadedInk
            }

            Item {
                width: parent.width
                height: 60

                Art {
                    anchors.fill: parent
                    kind: "groove"
                }

                Item {
                    x: 8
                    y: 8
                    width: (parent.width - 16) * root.fill
                    height: parent.height - 16
                    clip: true

                    Art {
                        width: column.width - 16
                        height: parent.height
                        kind: "groove/fill/" + root.barColor
                    }
                }
            }

            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 12

                PlainText {
                    text: root.secondsLeft
                    isTitle: true
                    size: Theme.hugeText
                    color: Theme.ink
                }

                GameText {
                    anchors.bottom: parent.bottom
                    anchors.bottomMargin: 14
                    key: "DOMINO/TIMEOUT_POPUP/TIMER_SEC"
                    color: Theme.fadedInk
                }
            }

            WoodButton {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 460
                isOn: root.canReturn
                label: root.canReturn ? "DOMINO/TIMEOUT_POPUP/RETURN_BUTTON" : "DOMINO/TIMEOUT_POPUP/WAIT_BUTTON"
                onClicked: root.Return()
            }
        }
    }
}
