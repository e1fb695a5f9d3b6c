import QtQuick
import Norvane

// One letter of the inbox: from whom, what it says, and what can be answered.
SocialElementView {
    id: root

    property InboxView inbox
    property string entryId
    property string kind
    property string date
    property string words
    property var wordsValues: []
    property bool isLiked
    property bool isBusy

    readonly property bool isFromHouse: kind === "CashbackRewardAvailable"
    readonly property bool isRequest: kind === "FriendRequestSent"
    readonly property bool canLike: kind === "LikeRecieved" && !isLiked
    readonly property bool hasButtons: isFromHouse || isRequest || canLike
    readonly property string mark: kind === "LikeRecieved" ? "icons/heart"
                                 : kind.startsWith("GiftPackage") ? "icons/gift"
                                 : kind.startsWith("FriendRequest") ? "icons/friends" : ""

    implicitHeight: hasButtons ? 372 : 240
    avatar: portrait

    Art {
        anchors.fill: parent
        kind: "sheet"
    }

    PlayerAvatar {
        id: portrait

        x: 56
        y: 38
        width: 150
        visible: !root.isFromHouse
        hasName: false
        isTappable: true
        onTapped: root.OpenProfile()
    }

    ButtonExt {
        id: bank

        x: 56
        y: 38
        width: 150
        height: 150
        visible: root.isFromHouse
        onClicked: root.inbox.GoToCashback()

        Picture {
            anchors.fill: parent
            scale: bank.isPressed ? 0.94 : 1
            name: letter.isRightToLeft ? "ui/money-jar" : "ui/piggy-bank"
        }
    }

    Picture {
        x: 168
        y: 26
        width: 62
        height: 62
        visible: root.mark !== ""
        name: root.mark
    }

    GameText {
        id: letter

        x: 236
        y: 36
        width: trash.x - x - 20
        height: 116
        visible: root.words !== ""
        key: root.words
        values: root.wordsValues
        wraps: true
        color: Theme.ink
        align: isRightToLeft ? Text.AlignRight : Text.AlignLeft
    }

    PlainText {
        x: 236
        y: 36
        width: trash.x - x - 20
        height: 116
        visible: root.words === ""
        text: root.username
        color: Theme.ink
        horizontalAlignment: Text.AlignLeft
    }

    PlainText {
        x: 236
        y: 156
        width: letter.width
        height: 44
        text: root.date
        size: Theme.smallText
        color: Theme.fadedInk
        horizontalAlignment: letter.isRightToLeft ? Text.AlignRight : Text.AlignLeft
    }

    IconButton {
        id: trash

        x: parent.width - width - 50
        y: 56
        width: 100
        height: 100
        color: "yellow"
        icon: "trash"
        isOn: !root.isBusy
        onClicked: root.inbox.Delete(root.entryId)
    }

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 218
        spacing: Theme.gap
        visible: root.hasButtons

        WoodButton {
            width: 370
            height: 116
            visible: root.isRequest
            color: "red"
            label: "BUTTON/DECLINE"
            isOn: !root.isBusy
            onClicked: root.inbox.Decline(root.entryId)
        }

        WoodButton {
            width: 370
            height: 116
            visible: root.isRequest
            label: "BUTTON/ACCEPT"
            isOn: !root.isBusy
            onClicked: root.inbox.Accept(root.entryId)
        }

        WoodButton {
            width: 420
            height: 116
            visible: root.canLike
            label: "BUTTON/LIKE_BACK"
            isOn: !root.isBusy
            onClicked: root.inbox.LikeBack(root.entryId)
        }

        WoodButton {
            width: 420
            height: 116
            visible: root.isFromHouse
            label: "BUTTON/GO_TO_CASHBACK"
            onClicked: root.inbox.GoToCashback()
        }
    }
}
