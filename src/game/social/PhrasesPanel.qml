import QtQuick
import Norvane

PhrasesAndEmojisView {
    id: root

    readonly property real margin: 54

    component Tab: ButtonExt {
        id: tab

        property string icon
        property string label
        property bool isSelected

        width: 330
        height: 100

        Art {
            anchors.fill: parent
            kind: "button/" + (tab.isSelected ? "yellow/normal" : "blue/" + (tab.isPressed ? "pressed" : "normal"))
        }
        Picture {
            x: 28
            y: 16
            width: 56
            height: 56
            name: "icons/" + tab.icon
        }
        GameText {
            x: 94
            y: 6
            width: parent.width - 124
            height: 74
            key: tab.label
            isTitle: true
            outline: "#80000000"
        }
    }

    TapGround {
        anchors.fill: parent
        visible: panel.visible
        onTapped: root.Hide()
    }

    BackCatcher {
        visible: root.isOpen
        onBack: root.Hide()
    }

    Art {
        id: panel

        x: 10
        y: root.height - height - 10
        width: root.width - 20
        height: 600
        kind: "panel"
        opacity: root.isOpen ? 1 : 0
        scale: root.isOpen ? 1 : 0.6
        transformOrigin: Item.BottomLeft
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: 120 } }
        Behavior on scale { NumberAnimation { duration: 200; easing.type: Easing.OutBack } }

        MouseArea {
            anchors.fill: parent
        }

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 44
            spacing: Theme.gap

            Tab {
                icon: "chat"
                label: "BUTTON/PHRASES"
                isSelected: !root.showsEmojis
                onClicked: root.ShowPhrasesSection()
            }
            Tab {
                icon: "emoji"
                label: "BUTTON/EMOJIS"
                isSelected: root.showsEmojis
                onClicked: root.ShowEmojisSection()
            }
        }

        ScrollArea {
            x: root.margin
            y: 170
            width: parent.width - 2 * root.margin
            height: 360
            horizontal: true
            vertical: false
            visible: !root.showsEmojis

            Column {
                spacing: 20

                Repeater {
                    model: root.phraseRows

                    Row {
                        spacing: 18

                        Repeater {
                            model: modelData

                            BubblePhrase {
                                phraseId: modelData.key
                                message: modelData.text
                                isFancy: modelData.isFancy
                                onClicked: root.SelectPhrase(phraseId)
                            }
                        }
                    }
                }
            }
        }

        ScrollArea {
            x: root.margin
            y: 170
            width: parent.width - 2 * root.margin
            height: 360
            horizontal: true
            vertical: false
            visible: root.showsEmojis

            Column {
                spacing: 30

                Row {
                    spacing: 8

                    Repeater {
                        model: root.emojis

                        Emoji {
                            width: 112
                            height: 112
                            emojiId: modelData
                            onClicked: root.SelectEmoji(emojiId)
                        }
                    }
                }

                Item {
                    width: vip.width + 40
                    height: 200

                    Rectangle {
                        anchors.fill: parent
                        radius: 34
                        color: "#60100804"
                        border.width: 4
                        border.color: Theme.brass
                    }

                    Row {
                        id: vip

                        x: 20
                        y: 32
                        spacing: 16

                        Repeater {
                            model: root.vipEmojis

                            VipEmoji {
                                width: 136
                                height: 136
                                emojiId: modelData
                                onClicked: root.SelectEmoji(emojiId)
                            }
                        }
                    }

                    // Only for VIP players.
                    Rectangle {
                        anchors.fill: parent
                        radius: 34
                        color: "#b0180c05"
                        visible: !root.isVip

                        MouseArea {
                            anchors.fill: parent
                        }

                        Row {
                            anchors.centerIn: parent
                            spacing: 20

                            Picture { width: 100; height: 100; name: "icons/crown" }
                            Picture { width: 100; height: 100; name: "icons/lock" }
                        }
                    }
                }
            }
        }
    }
}
