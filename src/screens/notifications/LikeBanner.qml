import QtQuick
import Norvane

LikeReceivedTopBarNotification {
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
        buttons: BannerButton {
            banner: root
            lowWidth: 320
            visible: !root.isLiked
            label: "BUTTON/LIKE_BACK"
            isOn: root.areButtonsOn
            onClicked: root.LikeBack()
        }
    }
}
