import QtQuick
import Norvane

ProfileDuel {
    id: root

    implicitHeight: 130
    visible: isOffered

    ButtonExt {
        id: button

        anchors.fill: parent
        isOn: root.isAllowed
        onClicked: root.Begin()

        WoodFace {
            button: button
            color: "red"
            text: root.requirement !== "" ? root.requirement : title.text
            textStart: 130
            size: root.requirement !== "" ? Theme.smallText : Theme.headText
        }

        LocalizedTMP {
            id: title

            key: "PROFILE/START_DUEL"
            values: [root.modeName]
        }

        Repeater {
            model: [-1, 1]

            Picture {
                x: 28
                y: (button.height - height) / 2 - (button.isPressed ? 0 : 10)
                width: 84
                height: 84
                name: "ui/cutlass"
                transform: Scale { origin.x: 42; xScale: modelData }
            }
        }
    }

    Lifted {
        id: lifted

        isLifted: root.isBetPickerOpen

        PopupGround {
            x: -lifted.x
            y: -lifted.y
            width: canvas.width
            height: canvas.height
            onClicked: root.HideDuelEntry()
        }

        BackCatcher {
            onBack: root.HideDuelEntry()
        }

        Art {
            // Two by two, beside or above the button that has opened it.
            x: (root.width - width) / 2
            y: -height - 20
            width: grid.width + 90
            height: grid.height + 90
            kind: "panel"

            Grid {
                id: grid

                x: 45
                y: 45
                columns: root.bets.length === 4 ? 2 : 1
                spacing: Theme.gap

                Repeater {
                    model: root.bets

                    Loader {
                        width: 400
                        height: 130
                        sourceComponent: modelData.isVipRequired ? forVip : forAll

                        readonly property var bet: modelData
                        readonly property int place: index

                        Component {
                            id: forAll

                            PriceButton {
                                amount: bet.amount
                                onClicked: root.ChooseBet(place)
                            }
                        }

                        Component {
                            id: forVip

                            PriceButtonVipRequired {
                                amount: bet.amount
                                onClick: root.ChooseBet(place)
                            }
                        }
                    }
                }
            }
        }
    }
}
