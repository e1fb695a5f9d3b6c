import QtQuick
import Norvane

NotEnoughCoinsView {
    id: root

    enterAnimations: FadeIn { target: ground; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2; delay: 0.25 }

    PopupGround {
        id: ground

        onClicked: root.Exit()
    }

    ScrollFrame {
        id: scroll

        anchors.centerIn: parent
        contentHeight: 760
        openness: 0
        contentOpacity: openness < 1 ? 0 : 1

        Behavior on contentOpacity { NumberAnimation { duration: 250 } }

        NumberAnimation on openness { to: 1; duration: 500; easing.type: Easing.OutCubic }

        NumberAnimation on openness {
            running: root.isLeaving
            to: 0
            duration: 250
            easing.type: Easing.InCubic
        }

        GameText {
            width: parent.width
            height: 90
            key: "NOT_ENOUGH_COINS/TITLE"
            isTitle: true
            size: Theme.titleText
            color: Theme.ink
        }

        GameText {
            y: 96
            width: parent.width
            height: 100
            key: "NOT_ENOUGH_COINS/DESCRIPTION"
            wraps: true
            color: Theme.fadedInk
        }

        ProductCard {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 216
            scale: visible ? 1 : 0
            visible: root.product.id !== undefined
            product: root.product
            onClicked: root.Buy()

            Behavior on scale { NumberAnimation { duration: 200; easing.type: Easing.OutBack } }
        }

        WaitingDomino {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 340
            isWaiting: root.isLoading
        }

        WoodButton {
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - height
            width: 460
            height: 110
            color: "yellow"
            label: "NOT_ENOUGH_COINS/MORE_OFFERS"
            onClicked: root.MoreOffers()
        }
    }

    IconButton {
        anchors.right: scroll.right
        anchors.bottom: scroll.top
        anchors.rightMargin: -20
        anchors.bottomMargin: 20
        visible: scroll.contentOpacity > 0
        opacity: scroll.contentOpacity
        color: "red"
        icon: "close"
        onClicked: root.Exit()
    }
}
