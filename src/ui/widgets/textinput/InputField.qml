import QtQuick
import Norvane

// A field to write in, with the bubble that says what is wrong with the text.
TextInputWidget {
    id: root

    property alias placeholder: hint.text
    property alias inputMethodHints: editor.inputMethodHints

    implicitWidth: 800
    implicitHeight: Theme.touch
    z: bubble.visible ? 1 : 0

    onActivated: editor.forceActiveFocus()

    Rectangle {
        anchors.fill: parent
        radius: 26
        color: Theme.ivory
        border.width: root.isOutlined ? 7 : 4
        border.color: root.isOutlined ? Theme.brass : Theme.fadedInk
    }

    LeadingText {
        id: hint

        anchors.fill: editor
        visible: editor.text === "" && editor.preeditText === ""
        color: Theme.fadedInk
        opacity: 0.85
    }

    // How the text will stand when it is sent.
    PlainText {
        id: sent

        visible: false
        fontSizeMode: Text.FixedSize
        text: root.isPassword ? "" : editor.text
    }

    TextInput {
        id: editor

        anchors.fill: parent
        anchors.leftMargin: 34
        anchors.rightMargin: 34 + tools.width
        horizontalAlignment: (text === "" ? hint : sent).isArabic ? TextInput.AlignRight : TextInput.AlignLeft
        verticalAlignment: Text.AlignVCenter
        bottomPadding: sent.bottomPadding
        clip: true
        text: root.text
        maximumLength: root.characterLimit > 0 ? root.characterLimit : 32767
        echoMode: root.isPassword ? TextInput.Password : TextInput.Normal
        selectByMouse: true
        activeFocusOnTab: true
        selectionColor: Theme.brass
        selectedTextColor: Theme.ink
        color: Theme.ink
        font: sent.font
        renderType: Text.QtRendering

        onActiveFocusChanged: root.SetFocused(activeFocus)
        onAccepted: root.submitted()
        onTextEdited: {
            const before = text.slice(0, cursorPosition)
            const length = text.length
            root.text = text
            if (text.length < length)  // it came back without its spaces
                cursorPosition = before.replace(/ /g, "").length
        }
    }

    Row {
        id: tools

        anchors.right: parent.right
        anchors.rightMargin: 14
        height: parent.height

        Item {
            visible: root.isLoading
            width: 64
            height: parent.height

            Rectangle {
                anchors.centerIn: parent
                width: 44
                height: 44
                radius: 22
                color: "transparent"
                border.width: 6
                border.color: Theme.fadedInk
                opacity: 0.4
            }

            Rectangle {
                x: 26
                y: parent.height / 2 - 25
                width: 12
                height: 12
                radius: 6
                color: Theme.brass
                transformOrigin: Item.Center
                transform: Rotation {
                    origin.x: 6
                    origin.y: 25

                    NumberAnimation on angle {
                        running: root.isLoading
                        from: 0
                        to: 360
                        duration: 1000
                        loops: Animation.Infinite
                    }
                }
            }
        }

        ButtonExt {
            width: 76
            height: parent.height
            visible: root.shouldHaveClearButton && root.text !== ""
            onClicked: root.ClearInputField()

            Repeater {
                model: [45, -45]

                Rectangle {
                    anchors.centerIn: parent
                    width: 40
                    height: 8
                    radius: 4
                    rotation: modelData
                    color: Theme.fadedInk
                }
            }
        }

        ButtonExt {
            id: eye

            width: 76
            height: parent.height
            visible: root.shouldHaveEyeButton
            opacity: root.isPassword ? 0.3 : 1
            onClicked: root.ShowOrHidePassword()

            FingerReach { button: eye }

            Rectangle {
                anchors.centerIn: parent
                width: 52
                height: 32
                radius: 16
                color: "transparent"
                border.width: 6
                border.color: Theme.fadedInk

                Rectangle {
                    anchors.centerIn: parent
                    width: 14
                    height: 14
                    radius: 7
                    color: Theme.fadedInk
                }
            }
        }
    }

    Item {
        id: bubble

        // Under the beginning of its language's lines.
        x: words.isArabic ? parent.width - width - 30 : 30
        y: parent.height + 6
        width: Math.min(Math.max(parent.width - 60, 420), words.implicitWidth + 60)
        height: words.height + 40
        opacity: root.isMessageShown ? 1 : 0
        visible: opacity > 0
        scale: 0.7 + 0.3 * opacity
        transformOrigin: words.isArabic ? Item.TopRight : Item.TopLeft

        Behavior on opacity {
            NumberAnimation { duration: Theme.quick * 1000; easing.type: Easing.OutQuad }
        }

        Rectangle {
            x: words.isArabic ? parent.width - 66 : 40
            y: 4
            width: 26
            height: 26
            rotation: 45
            color: face.color
        }

        Rectangle {
            id: face

            y: 14
            width: parent.width
            height: parent.height - 14
            radius: 18
            color: root.isMessageGood ? Theme.good : Theme.danger
        }

        PlainText {
            id: words

            x: 30
            y: 27
            width: parent.width - 60
            wraps: true
            fontSizeMode: Text.FixedSize
            size: Theme.smallText
            text: root.message
        }
    }
}
