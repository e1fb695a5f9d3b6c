import QtQuick
import Norvane

ChallengeBox {
    id: root

    width: 1000
    height: 350
    coins: prize

    Item {
        anchors.fill: parent
        enabled: !root.isRerolling
        opacity: root.isRerolling ? 0 : root.isTaken || root.isLocked ? 0.7 : 1

        Behavior on opacity { NumberAnimation { duration: 200 } }

        Art {
            anchors.fill: parent
            kind: "panel"
        }

        Rectangle {
            x: 44
            y: 42
            width: 136
            height: 136
            radius: 68
            color: "#70140a04"
            border.width: 4
            border.color: Theme.brass

            Picture {
                anchors.fill: parent
                anchors.margins: 20
                name: root.picture
            }

            Picture {
                x: parent.width - width + 14
                y: parent.height - height + 8
                width: 66
                height: 66
                visible: root.isReady || root.isTaken
                name: "icons/check"
            }
        }

        MarkedText {
            x: 206
            y: 42
            width: 500
            height: 136
            marked: root.description
            size: 42
            wraps: true
            horizontalAlignment: isArabic ? Text.AlignRight : Text.AlignLeft
        }

        Art {
            x: 726
            y: 50
            width: 232
            height: 116
            kind: "plate"

            Row {
                id: prize

                anchors.centerIn: parent
                spacing: 10

                Picture {
                    anchors.verticalCenter: parent.verticalCenter
                    width: 60
                    height: 60
                    name: "ui/coins"
                }

                PlainText {
                    height: 90
                    text: root.reward
                    isTitle: true
                    size: 38
                    color: Theme.brass
                }
            }
        }

        ChallengeBar {
            x: 46
            y: 222
            width: root.isReady ? 560 : 440
            challenge: root
        }

        ButtonExt {
            id: reroll

            x: 500
            y: 192
            width: 124
            height: 124
            visible: !root.isReady
            isOn: root.canReroll && !root.isRerolling
            onClicked: root.OnRerollButtonClick()

            Art {
                anchors.fill: parent
                kind: "disc/blue/" + (!reroll.isOn ? "disabled" : reroll.isPressed ? "pressed" : "normal")
            }

            Picture {
                anchors.horizontalCenter: parent.horizontalCenter
                y: (reroll.isOn ? 14 : 22) + (reroll.isPressed ? 10 : 0)
                width: 66
                height: 66
                name: "icons/swap"
                opacity: reroll.isOn ? 1 : 0.6
            }

            // What it costs.
            Rectangle {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 82 + (reroll.isPressed ? 10 : 0)
                width: price.width + 28
                height: 48
                radius: 24
                color: Theme.darkWood
                border.width: 3
                border.color: Theme.brass
                visible: reroll.isOn

                Row {
                    id: price

                    anchors.centerIn: parent
                    spacing: 4

                    PlainText {
                        height: currency.height
                        visible: root.usesSkippies
                        text: root.priceInSkippies
                        size: 34
                    }

                    Picture {
                        id: currency

                        width: 38
                        height: 38
                        name: root.usesSkippies ? "ui/skippy" : "icons/film"
                    }
                }
            }
        }

        WoodButton {
            id: go

            x: 646
            y: 190
            width: 310
            height: 124
            visible: !root.isReady
            isOn: root.canGo
            onClicked: root.OnGoButtonClick()

            Column {
                x: 20
                y: go.isPressed ? 22 : 12
                width: parent.width - 40
                opacity: go.isOn ? 1 : 0.6

                GameText {
                    width: parent.width
                    height: root.modeLabel === "" ? 86 : 48
                    key: root.goLabel
                    isTitle: true
                    size: 42
                    outline: "#80000000"
                }

                GameText {
                    width: parent.width
                    height: 38
                    visible: root.modeLabel !== ""
                    key: root.modeLabel
                    size: 32
                    color: "#ffe9b0"
                    outline: "#80000000"
                }
            }
        }

        WoodButton {
            x: 636
            y: 190
            width: 320
            height: 124
            visible: root.isReady
            color: "yellow"
            label: "CHALLENGES/CLAIM_BUTTON"
            isOn: root.canClaim
            onClicked: root.OnClaimButtonClick()

            ShineAnimation {
                anchors.fill: parent
                anchors.margins: 10
                anchors.bottomMargin: 26
                visible: root.canClaim
            }
        }

        Picture {
            anchors.centerIn: parent
            width: 150
            height: 150
            visible: root.isLocked
            name: "icons/lock"
        }
    }

    TurningDomino {
        anchors.centerIn: parent
        width: 140
        height: 140
        visible: root.isRerolling
    }
}
