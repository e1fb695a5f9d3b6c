import QtQuick
import Norvane

BlockListView {
    id: root

    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2 }

    SettingsPage {
        id: page

        scrolls: false
        title: "MAIN_SETTINGS/BLOCK_LIST_LABEL"
        onGoBack: root.Exit()
    }

    ListArea {
        id: list

        x: 40
        y: page.begin
        width: parent.width - 80
        height: parent.height - y
        visible: !root.isEmpty
        model: root.blockedUsers
        delegate: SocialBlockedElement {
            width: list.width
            userId: model.userId
            username: model.username
            picture: model.avatar
            level: model.level
            isOnline: model.isOnline
            vipExpireAt: model.vipExpireAt
            onUnblockClicked: userId => root.UnblockUser(userId)
            ListView.onReused: root.OnRowShown()
            Component.onCompleted: root.OnRowShown()
        }
    }

    Column {
        anchors.centerIn: parent
        width: parent.width - 4 * Theme.margin
        spacing: 2 * Theme.gap
        visible: root.isEmpty

        Picture {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 260
            height: 260
            name: "icons/friends"
        }

        GameText {
            width: parent.width
            key: "MAIN_SETTINGS/BLOCK_LIST_VIEW/EMPTY"
            wraps: true
            size: Theme.headText
        }
    }

    WaitingDomino { isWaiting: root.isLoading }
}
