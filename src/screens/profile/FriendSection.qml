import QtQuick
import Norvane

FriendSectionView {
    id: root

    implicitHeight: 130
    opacity: isBusy ? 0.6 : 1

    component Panel: WoodButton {
        width: 460
        height: 110
        size: Theme.bodyText
    }

    VipButton {
        anchors.fill: parent
        visible: root.face === "invite"
        isOn: !root.isBusy
        label: "PROFILE/ADD_FRIEND"
        onClick: root.Invite()
    }

    FriendState {
        anchors.fill: parent
        visible: root.face === "myRequest"
        label: "PROFILE/MY_REQUEST_PENDING"
        icon: "icons/clock"

        Panel {
            color: "red"
            label: "PROFILE/CANCEL_REQUEST"
            onClicked: root.Unfriend()
        }
    }

    FriendState {
        anchors.fill: parent
        visible: root.face === "theirRequest"
        label: "PROFILE/USER_REQUEST_PENDING"
        icon: "icons/friends"

        Panel {
            label: "BUTTON/ACCEPT"
            onClicked: root.Accept()
        }

        Panel {
            color: "red"
            label: "BUTTON/DECLINE"
            onClicked: root.Decline()
        }
    }

    FriendState {
        anchors.fill: parent
        visible: root.face === "friend"
        label: "PROFILE/FRIEND"
        icon: "icons/friends"

        Panel {
            color: "red"
            label: "PROFILE/REMOVE_FRIEND"
            onClicked: root.Unfriend()
        }
    }
}
