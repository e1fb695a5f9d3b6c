import QtQuick
import Norvane

PrivateChatTile {
    id: root

    property string lastMessage
    property int unread
    property bool isWaitingPinResponse

    readonly property bool isUnread: unread > 0

    implicitHeight: 214
    avatar: portrait

    Art {
        anchors.fill: parent
        anchors.bottomMargin: 14
        kind: "plate"
        opacity: open.isPressed ? 0.75 : 1
    }

    Rectangle {
        anchors.fill: parent
        anchors.margins: 12
        anchors.bottomMargin: 26
        radius: 24
        visible: root.isUnread
        color: Theme.brass
        opacity: 0.22
    }

    ButtonExt {
        id: open

        anchors.fill: parent
        isOn: !root.isDeleting
        onClicked: root.OpenConversation()
    }

    PlayerAvatar {
        id: portrait

        x: 26
        y: 28
        width: 140
        visible: !root.isAdmin
        hasName: false
        isTappable: true
        onTapped: root.OpenProfile()
    }

    Loader {
        x: portrait.x
        y: portrait.y
        width: portrait.width
        height: width
        active: root.isAdmin
        sourceComponent: HouseAvatar {}
    }

    PlainText {
        x: 196
        y: 20
        width: tools.x - x - Theme.gap
        height: 56
        horizontalAlignment: Text.AlignLeft
        text: root.isAdmin ? house.text : root.username
        size: Theme.bodyText
        color: root.isUnread ? Theme.brass : Theme.parchment

        LocalizedTMP {
            id: house

            key: "PRIVATE_CHAT/ADMIN_CHAT"
        }
    }

    LeadingText {
        x: 196
        y: 76
        width: tools.x - x - Theme.gap
        height: 56
        text: root.lastMessage
        maximumLineCount: 1
        elide: Text.ElideRight
        fontSizeMode: Text.FixedSize
        size: 36
        font.weight: root.isUnread ? Font.Bold : Font.Normal
    }

    PlainText {
        x: 196
        y: 134
        width: tools.x - x - Theme.gap
        height: 44
        horizontalAlignment: Text.AlignLeft
        text: root.timestamp
        size: 30
        color: Theme.parchment
        opacity: 0.8
    }

    CountBadge {
        x: portrait.x + portrait.width - width / 2 - 8
        y: portrait.y - 10
        message: root.isUnread ? root.unread : ""
    }

    Row {
        id: tools

        anchors.right: parent.right
        anchors.rightMargin: 30
        anchors.verticalCenter: parent.verticalCenter
        anchors.verticalCenterOffset: -7
        spacing: Theme.gap

        IconButton {
            id: pin

            width: 92
            height: 92
            visible: !root.isAdmin
            isOn: !root.isWaitingPinResponse && !root.isDeleting
            color: root.isPinned ? "yellow" : "wood"
            icon: "pin"
            onClicked: root.PinOrUnpin()

            GameText {
                x: (parent.width - width) / 2
                y: 90
                width: 150
                height: 40
                key: root.isPinned ? "PRIVATE_CHAT/UNPIN" : "PRIVATE_CHAT/PIN"
                size: 30
            }

            FingerReach {
                button: pin
                anchors.bottomMargin: -40
            }
        }

        IconButton {
            width: 92
            height: 92
            visible: !root.isAdmin
            isOn: !root.isDeleting
            color: "red"
            icon: "trash"
            onClicked: root.DeleteConversation()
        }
    }
}
