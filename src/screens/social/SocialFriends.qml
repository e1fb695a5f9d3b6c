import QtQuick
import Norvane

SocialFriendsView {
    id: root


    ListArea {
        id: list

        x: Theme.margin
        width: parent.width - 2 * x
        height: parent.height
        visible: !root.isEmpty
        model: root.friends
        section.property: "isOnline"
        section.delegate: Item {
            width: list.width
            height: 96

            TavernShade {
                anchors.centerIn: parent
                width: 340
                height: 72

                GameText {
                    anchors.fill: parent
                    key: section === "true" ? "SOCIAL/ONLINE" : "SOCIAL/OFFLINE"
                    isTitle: true
                    size: Theme.headText
                    color: section === "true" ? "#b9e08c" : Theme.parchment
                }
            }
        }
        delegate: SocialFriendElement {
            width: list.width
            userId: model.userId
            username: model.username
            picture: model.avatar
            level: model.level
            isOnline: model.isOnline
            vipExpireAt: model.vipExpireAt
            ListView.onReused: root.OnRowShown()
            Component.onCompleted: root.OnRowShown()
        }
    }

    Art {
        anchors.centerIn: parent
        width: 860
        height: advice.height + 160
        visible: root.isEmpty
        kind: "sheet"

        Column {
            id: advice

            anchors.centerIn: parent
            width: parent.width - 180
            spacing: Theme.gap

            Picture {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 200
                height: 200
                name: "icons/friends"
            }

            GameText {
                width: parent.width
                height: 130
                key: "SOCIAL/NO_FRIENDS"
                wraps: true
                size: Theme.headText
                color: Theme.ink
            }

            Item {
                width: parent.width
                height: 90

                Chevron {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 10
                    scale: 1.8

                    SequentialAnimation on y {
                        running: root.isEmpty && root.visible
                        loops: 4

                        NumberAnimation { to: 30; duration: 450; easing.type: Easing.InOutSine }
                        NumberAnimation { to: 10; duration: 450; easing.type: Easing.InOutSine }
                    }
                }
            }

            WoodButton {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 560
                label: "SOCIAL/FRIEND_LIST_TO_ONLINE_USERS"
                onClicked: root.addFriendClicked()
            }
        }
    }

    WaitingDomino { isWaiting: root.isLoading }
}
