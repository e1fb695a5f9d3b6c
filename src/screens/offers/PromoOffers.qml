import QtQuick
import Norvane

PromoOffersView {
    id: root

    implicitWidth: 1006
    implicitHeight: 330
    visible: count > 0

    ScrollArea {
        anchors.fill: parent
        horizontal: true
        vertical: false
        contentWidth: cards.width

        Row {
            id: cards

            spacing: 20

            add: Transition {
                SequentialAnimation {
                    PropertyAction { property: "scale"; value: 0 }
                    PauseAnimation { duration: 200 }
                    NumberAnimation { property: "scale"; to: 1; duration: 250; easing.type: Easing.OutBack }
                }
            }
            move: Transition {
                NumberAnimation { property: "x"; duration: 600; easing.type: Easing.InOutCubic }
            }

            Repeater {
                model: root.offers

                PromoCard {
                    width: root.count > 1 ? implicitWidth : root.width
                    imageUrl: model.imageUrl
                    expiresAt: model.expiresAt
                    onClicked: root.Buy(model.productId, model.campaignName)
                }
            }
        }
    }
}
