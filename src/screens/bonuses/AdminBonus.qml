import QtQuick
import Norvane

AdminBonusView {
    id: root

    function boxOf(kind) {
        const place = gifts.findIndex(gift => gift.kind === kind)
        return place < 0 ? null : boxes.itemAt(place)
    }

    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2 }

    PopupGround {}

    LightAnimation {
        anchors.centerIn: sheet
        width: 1300
        height: 1300
        opacity: 0.7
    }

    ScrollFrame {
        id: sheet

        anchors.centerIn: parent
        contentHeight: words.height

        Column {
            id: words

            width: parent.width
            spacing: 30

            PlainText {
                width: parent.width
                height: lineCount > 1 ? 150 : 90
                text: root.title
                isTitle: true
                wraps: true
                size: Theme.titleText
                color: Theme.ink
            }

            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 20

                Repeater {
                    id: boxes

                    model: root.gifts

                    GiftPicture {
                        width: Math.min(260, (words.width - 60) / Math.max(1, root.gifts.length))
                        height: width * 1.36
                        gift: modelData
                    }
                }
            }

            ScrollArea {
                width: parent.width
                height: Math.min(contentHeight, 600)

                PlainText {
                    width: parent.width - 30
                    x: 15
                    text: root.message
                    wraps: true
                    fontSizeMode: Text.FixedSize
                    color: Theme.fadedInk
                }
            }

            WoodButton {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 440
                label: "BUTTON/COLLECT"
                isOn: !root.isClaiming
                onClicked: root.Collect(root.boxOf("chips"), root.boxOf("skippies"))
            }
        }
    }
}
