import QtQuick
import Norvane

InboxView {
    id: root

    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2 }

    PopupGround { onClicked: root.Exit() }

    PopupBoard {
        title: "INBOX/HEADER"
        icon: "icons/mail"
        neededHeight: root.isEmpty ? 720 : 1900
        onClosed: root.Exit()

        ListArea {
            id: list

            anchors.fill: parent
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
            anchors.centerIn: parent
            width: parent.width - 72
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

        WaitingDomino { isWaiting: root.isLoading }
    }
}
