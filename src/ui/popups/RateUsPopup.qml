import QtQuick
import Norvane

RateUsPopupView {
    id: root

    rateSection: rates
    feedbackSection: feedback
    enterAnimations: FadeIn { target: ground; duration: 0.2 }
    exitAnimations: FadeOut { target: ground; duration: 0.25 }

    PopupGround {
        id: ground
    }

    ScrollFrame {
        id: rates

        anchors.centerIn: parent
        contentHeight: question.height

        Column {
            id: question

            width: parent.width
            spacing: Theme.gap

            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 10

                Repeater {
                    model: 5

                    Picture {
                        y: Math.abs(index - 2) * 14
                        width: 130
                        height: 130
                        rotation: (index - 2) * 9
                        name: "icons/star"
                    }
                }
            }

            GameText {
                width: parent.width
                key: "RATE_US/ARE_YOU_ENJOYING"
                isTitle: true
                wraps: true
                size: Theme.titleText
                color: Theme.ink
            }

            GameText {
                width: parent.width
                key: "RATE_US/RATE_APP"
                wraps: true
                color: Theme.fadedInk
            }

            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                topPadding: Theme.gap
                spacing: Theme.gap

                WoodButton {
                    color: "wood"
                    label: "BUTTON/NO"
                    isOn: root.areButtonsOn && root.isRatesOpened
                    onClicked: root.No()
                }

                WoodButton {
                    label: "BUTTON/YES"
                    isOn: root.areButtonsOn && root.isRatesOpened
                    onClicked: root.Yes()
                }
            }
        }
    }

    Item {
        id: feedback

        anchors.centerIn: parent
        width: page.width
        height: page.height

        ScrollFrame {
            id: page

            contentHeight: letter.height

            Column {
                id: letter

                width: parent.width
                spacing: 2 * Theme.gap

                GameText {
                    width: parent.width
                    key: "RATE_US/IMPROVE"
                    isTitle: true
                    wraps: true
                    size: Theme.titleText
                    color: Theme.ink
                }

                LetterField {
                    id: field

                    objectName: "letter"
                    width: parent.width
                    height: 420
                    placeholder: "RATE_US/DROP_US_A_LINE"
                }

                WoodButton {
                    anchors.horizontalCenter: parent.horizontalCenter
                    label: "RATE_US/SUBMIT"
                    isOn: root.areButtonsOn
                    onClicked: root.Submit(field.text)
                }
            }
        }

        IconButton {
            x: parent.width - width + 20
            y: -height - 20
            color: "red"
            icon: "close"
            isOn: root.areButtonsOn
            onClicked: root.Exit()
        }
    }
}
