import QtQuick
import Norvane

InboxView {
    id: root

    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2 }

    PopupGround { onClicked: root.Exit() }

    Item {
        id: board

        anchors.centerIn: parent
        width: 1020
        height: Math.min(parent.height - 120, 1900)

        MouseArea {
            anchors.fill: parent
        }

        Art {
            anchors.fill: parent
            kind: "panel"
        }

        Picture {
            x: 56
            y: 44
            width: 100
            height: 100
            name: "icons/mail"
        }

        GameText {
            x: 170
            y: 44
            width: parent.width - 340
            height: 100
            key: "INBOX/HEADER"
            isTitle: true
            size: Theme.titleText
            outline: "#c0140a04"
        }

        IconButton {
            x: parent.width - width - 50
            y: 40
            color: "red"
            icon: "close"
            onClicked: root.Exit()
        }

        ListArea {
            id: list

            x: 44
            y: 176
            width: parent.width - 88
            height: parent.height - y - 44
            spacing: 18
            model: root.entries
            delegate: InboxTile {
                width: list.width
                inbox: root
                entryId: model.id
                kind: model.kind
                date: model.date
                words: model.words
                wordsValues: model.wordsValues
                isLiked: model.isLiked
                isBusy: model.isBusy
                userId: model.userId
                username: model.username
                picture: model.avatar
                level: model.level
                isOnline: model.isOnline
                vipExpireAt: model.vipExpireAt
            }
        }

        Column {
            anchors.centerIn: list
            width: parent.width - 160
            spacing: Theme.gap
            visible: root.isEmpty

            Picture {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 260
                height: 260
                opacity: 0.8
                name: "ui/parrot"
            }

            GameText {
                width: parent.width
                height: 80
                key: "INBOX/NO_NOTIFICATIONS"
                size: Theme.headText
                color: Theme.parchment
            }
        }

        WaitingDomino {
            anchors.centerIn: list
            isWaiting: root.isLoading
        }
    }
}
