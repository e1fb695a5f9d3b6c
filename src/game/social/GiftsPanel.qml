import QtQuick
import Norvane

GiftsView {
    id: root

    scroll: sheet

    BaseScrollPopup {
        id: sheet

        anchors.fill: parent
        visible: opacity > 0

        PopupGround { onClicked: root.CloseSelectGiftSection() }

        BackCatcher {
            visible: root.isSelectGiftSectionOpened
            onBack: root.CloseSelectGiftSection()
        }

        ScrollFrame {
            anchors.centerIn: parent
            openness: sheet.openness
            contentOpacity: sheet.contentOpacity
            contentHeight: column.height

            Column {
                id: column

                width: parent.width
                spacing: Theme.gap

                GameText {
                    width: parent.width
                    key: "GIFTS/LABEL"
                    isTitle: true
                    size: Theme.titleText
                    color: Theme.ink
                }

                Row {
                    id: purse

                    anchors.horizontalCenter: parent.horizontalCenter
                    spacing: 14

                    GameText { height: 60; key: "GIFTS/BALANCE"; values: [root.balance]; color: Theme.ink }
                    Picture { width: 60; height: 60; name: "ui/coin" }

                    SequentialAnimation {
                        id: shake

                        RotationAnimation { target: purse; to: 5; duration: 50 }
                        RotationAnimation { target: purse; to: -5; duration: 100 }
                        RotationAnimation { target: purse; to: 0; duration: 50 }
                    }
                }

                ScrollArea {
                    anchors.horizontalCenter: parent.horizontalCenter
                    width: 4 * 190 + 20
                    height: Math.min(grid.height, root.height - 720)

                    Grid {
                        id: grid

                        columns: 4

                        Repeater {
                            model: root.products

                            GiftProduct {
                                gift: modelData
                                onClicked: root.ChooseProduct(gift.id)
                            }
                        }
                    }
                }
            }
        }
    }

    // With a gift in hand: everybody who can get it stands in the light.
    Rectangle {
        anchors.fill: parent
        color: Theme.shade
        opacity: root.isSendGiftSectionOpened ? 1 : 0
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: 150 } }

        MouseArea {
            anchors.fill: parent
        }

        Repeater {
            model: root.avatars

            Item {
                id: place

                readonly property var avatar: modelData

                visible: avatar.isSeated && !avatar.isMe
                opacity: avatar.isReadyForGift ? 1 : 0.65

                Behavior on opacity { NumberAnimation { duration: 200 } }

                SeatAvatar {
                    avatar: place.avatar

                    MouseArea {
                        anchors.fill: parent
                        anchors.margins: -16
                        enabled: place.avatar.isReadyForGift
                        onClicked: root.SendTo(place.avatar.playerId)
                    }
                }
            }
        }

        Column {
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height * 0.42
            spacing: Theme.gap

            GameText {
                anchors.horizontalCenter: parent.horizontalCenter
                width: root.width - 160
                height: 130
                key: "GIFTS/INFO"
                wraps: true
                isTitle: true
                size: Theme.headText
                outline: Theme.darkWood
            }

            ButtonExt {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 300
                height: 300
                scale: isPressed ? 0.95 : 1
                onClicked: root.ChangeToSelectGiftSection()

                TurningLight {
                    anchors.centerIn: parent
                    width: 460
                    height: 460
                    visible: root.isSendGiftSectionOpened
                }

                Picture {
                    anchors.fill: parent
                    anchors.margins: 30
                    name: root.selectedGiftProductId === "" ? "" : "gifts/" + root.selectedGiftProductId + "_icon"
                }
            }

            WoodButton {
                anchors.horizontalCenter: parent.horizontalCenter
                label: "MATCHMAKING/CANCEL"
                color: "red"
                onClicked: root.CloseSendGiftSection()
            }
        }
    }

    Repeater {
        model: root.flights

        Picture {
            x: modelData.place.x - width / 2
            y: modelData.place.y - height / 2
            width: 130
            height: 130
            scale: modelData.size
            smooth: true
            name: "gifts/" + modelData.giftId + "_icon"
        }
    }

    onBalanceShaken: shake.restart()
}
