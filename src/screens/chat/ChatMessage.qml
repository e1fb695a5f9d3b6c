import QtQuick
import Norvane

// One message of a conversation, with what the player may do about it.
Item {
    id: root

    property string side
    property string senderId
    property alias text: words.text
    property bool isFromHouse
    property bool isDeleted
    property bool isUnsent
    property bool hasFailed
    property string linkText
    property bool canResend
    property bool canDelete
    property bool canReport
    property bool canKick
    property bool beginsGroup
    property bool endsGroup
    property bool hasName

    readonly property bool isMine: side === "right"
    readonly property bool isNotice: side === "center"
    readonly property bool hasOptions: !canResend && (canDelete || canReport || canKick)
    readonly property real faceSize: 112
    readonly property real widest: width - 2 * (faceSize + 2 * Theme.gap)
    readonly property color ground: isNotice ? Theme.darkWood : isMine ? "#f0cf8b" : Theme.ivory

    component Option: WoodButton { width: 480 }

    signal resendClicked
    signal deleteClicked
    signal reportClicked
    signal kickClicked
    signal linkClicked

    function closeOptions() {
        options.active = false
    }

    height: bubble.y + bubble.height + (name.visible ? name.height : 0)

    Speaker {
        id: speaker

        x: root.isMine ? root.width - width - Theme.gap : Theme.gap
        y: bubble.y + bubble.height - height
        width: root.faceSize
        visible: root.endsGroup && !root.isNotice
        isFromHouse: root.isFromHouse
        userId: root.endsGroup && !root.isNotice && !root.isFromHouse ? root.senderId : ""
    }

    Rectangle {
        id: arrow

        x: root.isMine ? bubble.x + bubble.width - 22 : bubble.x - 8
        y: bubble.y + bubble.height - 50
        width: 30
        height: 30
        visible: speaker.visible
        rotation: 45
        color: bubble.color
        opacity: bubble.opacity
        antialiasing: true
    }

    Rectangle {
        id: bubble

        x: root.isNotice ? (root.width - width) / 2
         : root.isMine ? root.width - width - root.faceSize - 2 * Theme.gap : root.faceSize + 2 * Theme.gap
        y: root.beginsGroup ? Theme.gap : 8
        width: Math.max(words.width, link.visible ? link.width : 0) + 2 * Theme.gap + 8
        height: Math.max(76, words.height + 30) + (link.visible ? link.height + 10 : 0)
        radius: 30
        color: root.isUnsent ? Qt.tint(root.ground, "#66241509") : root.ground  // faded, with no arrow to shine through
        opacity: root.isNotice ? 0.75 : 1
        antialiasing: true

        // How broad it is in one line: a text that wraps does not tell.
        PlainText {
            id: oneLine

            visible: false
            text: words.text
            fontSizeMode: Text.FixedSize
            size: words.size
        }

        PlainText {
            id: words

            x: Theme.gap + 4
            y: (Math.max(76, height + 30) - height) / 2
            width: Math.min(root.widest, oneLine.implicitWidth + 2)
            wraps: true
            fontSizeMode: Text.FixedSize
            horizontalAlignment: undefined  // where its own letters begin a line
            size: root.isNotice ? Theme.smallText : Theme.bodyText
            color: root.isNotice ? Theme.parchment : root.isDeleted ? Theme.fadedInk : Theme.ink
            opacity: root.isUnsent ? 0.7 : 1
            font.italic: root.isDeleted
        }

        WoodButton {
            id: link

            x: (parent.width - width) / 2
            y: words.y + words.height + 10
            width: Math.min(root.widest, Math.max(300, 27 * root.linkText.length))
            height: 104
            visible: root.linkText !== ""
            color: "blue"
            text: root.linkText
            size: Theme.bodyText
            onClicked: root.linkClicked()
        }
    }

    PlainText {
        id: name

        x: root.faceSize + 2 * Theme.gap + 10
        y: bubble.y + bubble.height
        width: root.widest
        height: 40
        visible: root.hasName && speaker.visible && !root.isMine && !root.isFromHouse
        horizontalAlignment: Text.AlignLeft
        text: speaker.username
        size: 30
        color: Theme.parchment
    }

    // At the bubble's inner side, where the line has room.
    Item {
        id: tools

        x: root.isMine ? bubble.x - width - 8 : bubble.x + bubble.width + 8
        y: bubble.y + (bubble.height - height) / 2
        width: 84
        height: 84

        Picture {
            anchors.centerIn: parent
            width: 64
            height: 64
            visible: root.hasFailed
            name: "icons/error"
        }

        IconButton {
            anchors.fill: parent
            visible: root.canResend
            color: "yellow"
            icon: "resend"
            onClicked: root.resendClicked()
        }

        ButtonExt {
            id: more

            anchors.fill: parent
            visible: root.hasOptions
            onClicked: options.active = true

            FingerReach { button: more }

            Picture {
                anchors.centerIn: parent
                width: 50
                height: 50
                name: "icons/more"
                opacity: 0.6
            }
        }

        // The panel is made when it is asked for.
        Loader {
            id: options

            anchors.fill: parent
            active: false
            onLoaded: item.ShowOrHide()
            sourceComponent: DropdownButton {
                id: button

                panel: unfolded.holder
                overrideButtonsStates: true
                onIsPanelShownChanged: {
                    if (!isPanelShown)
                        options.active = false
                }

                DropdownPanel {
                    id: unfolded

                    button: button

                    Option {
                        visible: root.canReport
                        color: "yellow"
                        label: "GLOBAL_CHAT_REPORT_MESSAGE_POPUP/TITLE"
                        onClicked: root.reportClicked()
                    }

                    Option {
                        visible: root.canDelete
                        color: "red"
                        label: "GLOBAL_CHAT_DELETE_MESSAGE_POPUP/TITLE"
                        onClicked: root.deleteClicked()
                    }

                    Option {
                        visible: root.canKick
                        color: "red"
                        label: "GLOBAL_CHAT_KICK_USER_POPUP/TITLE"
                        onClicked: root.kickClicked()
                    }
                }
            }
        }
    }
}
