import QtQuick
import Norvane

CashbackReadyTopBarNotification {
    id: root

    width: board.width
    height: board.height

    BannerBoard {
        id: board

        banner: root
        figure: ButtonExt {
            id: bank

            width: board.figureSize
            height: board.figureSize
            isOn: root.canGo && root.areButtonsOn
            onClicked: root.Go()

            Picture {
                anchors.fill: parent
                scale: bank.isPressed ? 0.94 : 1
                opacity: bank.isOn ? 1 : 0.6
                name: root.isArabic ? "ui/money-jar" : "ui/piggy-bank"
            }
        }
        buttons: BannerButton {
            banner: root
            label: "BUTTON/GO_TO_CASHBACK"
            isOn: root.canGo && root.areButtonsOn
            onClicked: root.Go()
        }
    }
}
