import QtQuick
import Norvane

EndingSoonTopBarNotification {
    id: root

    width: board.width
    height: board.height

    BannerBoard {
        id: board

        banner: root
        figure: ButtonExt {
            id: thing

            width: board.figureSize
            height: board.figureSize
            isOn: root.canGo && root.areButtonsOn
            onClicked: root.Go()

            Picture {
                anchors.fill: parent
                scale: thing.isPressed ? 0.94 : 1
                opacity: thing.isOn ? 1 : 0.6
                name: root.picture
            }
        }
        buttons: BannerButton {
            banner: root
            label: root.hasTimer ? "BUTTON/RENEW" : "STORE/TITLE"
            isOn: root.canGo && root.areButtonsOn
            onClicked: root.Go()
        }
    }
}
