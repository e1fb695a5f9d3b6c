import QtQuick
import Norvane

TopBarNotification {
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

        Picture {
            x: 170
            y: 140
            width: 76
            height: 76
            name: "icons/gift"
        }
    }
}
