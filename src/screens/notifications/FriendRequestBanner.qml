import QtQuick
import Norvane

FriendRequestSentTopBarNotification {
    id: root

    width: board.width
    height: board.height
    avatar: portrait

    BannerBoard {
        id: board

        banner: root
        figure: PlayerAvatar {
            id: portrait

            width: board.figureSize
            hasName: false
            isTappable: true
            onTapped: root.NavigateToProfile()
        }
        buttons: [
            BannerButton {
                banner: root
                fullWidth: 420
                color: "red"
                label: "BUTTON/DECLINE"
                isOn: root.areButtonsOn
                onClicked: root.Decline()
            },
            BannerButton {
                banner: root
                fullWidth: 420
                label: "BUTTON/ACCEPT"
                isOn: root.areButtonsOn
                onClicked: root.Accept()
            }
        ]
    }
}
