import QtQuick
import Norvane

GlobalChatTile {
    id: root

    property string text
    property int unread
    property bool isMine
    property bool isFromHouse

    readonly property bool isUnread: unread > 0

    implicitHeight: 250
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
        y: 22
        width: 140
        visible: !root.isFromHouse
        hasName: false
        isTappable: true
        onTapped: root.OpenProfile()
    }

    Loader {
        x: portrait.x
        y: portrait.y
        width: portrait.width
        height: width
        active: root.isFromHouse
        sourceComponent: HouseAvatar {}
    }

    PlainText {
        x: 196
        y: 16
        width: parent.width - x - age.width - 60
        height: 52
        horizontalAlignment: Text.AlignLeft
        text: root.isFromHouse ? house.text : root.username
        size: Theme.bodyText
        color: root.isUnread ? Theme.brass : Theme.parchment

        LocalizedTMP {
            id: house

            key: "PRIVATE_CHAT/ADMIN_CHAT"
        }
    }

    PlainText {
        id: age

        anchors.right: parent.right
        anchors.rightMargin: 34
        y: 18
        width: Math.min(300, implicitWidth + 2)
        height: 48
        horizontalAlignment: Text.AlignRight
        text: root.age
        size: 30
        color: Theme.parchment
        opacity: 0.8
    }

    LeadingText {
        x: 196
        y: 68
        width: parent.width - x - 40
        height: 96
        text: root.text
        wraps: true
        maximumLineCount: 2
        elide: Text.ElideRight
        fontSizeMode: Text.FixedSize
        size: 36
        verticalAlignment: Text.AlignTop
        font.weight: root.isUnread ? Font.Bold : Font.Normal
    }

    Row {
        x: 190
        y: 166
        height: 62
        spacing: 10

        ButtonExt {
            id: likes

            width: 150
            height: parent.height
            isOn: !root.isLiking
            onClicked: root.LikeOrUnlike()

            FingerReach { button: likes }

            Picture {
                id: heart

                width: 56
                height: 56
                name: root.isLiked ? "icons/heart" : "icons/heart-empty"
                scale: parent.isPressed ? 0.8 : 1
                opacity: root.isLiking ? 0.5 : 1
            }

            PlainText {
                x: 64
                width: parent.width - x
                height: 56
                horizontalAlignment: Text.AlignLeft
                text: root.likesText
                size: Theme.smallText
            }
        }

        Picture {
            width: 56
            height: 56
            name: "icons/chat"
        }

        PlainText {
            width: 110
            height: 56
            horizontalAlignment: Text.AlignLeft
            text: root.messagesText
            size: Theme.smallText
        }
    }

    Row {
        anchors.right: parent.right
        anchors.rightMargin: 30
        y: 158
        spacing: Theme.gap

        CountBadge {
            anchors.verticalCenter: parent.verticalCenter
            message: root.isUnread ? root.unread : ""
        }

        IconButton {
            width: 84
            height: 84
            visible: root.isMine
            isOn: !root.isDeleting
            color: "red"
            icon: "trash"
            onClicked: root.DeleteConversation()
        }
    }
}
