import QtQuick
import Norvane

// Coins for a film, or for some skippies. It waits while there is no film.
VideoShopChipsView {
    id: root

    implicitWidth: 322
    implicitHeight: 430

    Art {
        anchors.fill: parent
        kind: "panel/602e6f95"
    }

    LightAnimation {
        anchors.centerIn: coins
        width: 300
        height: 300
        visible: root.isBonusAvailable
        opacity: 0.8
    }

    GameText {
        x: 26
        y: 24
        width: parent.width - 52
        height: 50
        visible: !root.canUseSkippies
        key: "STORE/VIDEO_CHIPS_PRODUCT_TITLE"
        size: Theme.smallText
    }

    Picture {
        id: coins

        anchors.horizontalCenter: parent.horizontalCenter
        y: 78
        width: 150
        height: 150
        opacity: root.isBonusAvailable ? 1 : 0.5
        name: "bonuses/chips-2"
    }

    PlainText {
        x: 26
        y: 228
        width: parent.width - 52
        height: 66
        text: root.reward
        isTitle: true
        size: Theme.headText
        color: "#ffe9b0"
        outline: "#80000000"
    }

    ButtonExt {
        id: button

        anchors.fill: parent
        isOn: root.isBonusAvailable
        onClicked: root.Claim()

        PriceFace {
            x: 24
            y: parent.height - height - 22
            width: parent.width - 48
            height: 108
            button: button
            color: "yellow"
            picture: root.canUseSkippies ? "ui/skippy" : "icons/film"
            amount: root.canUseSkippies ? root.skippiesCost : watch.text
        }

        LocalizedTMP {
            id: watch

            key: "FREE_COINS/VIDEO_BONUS/BUTTON_WATCH_AD"
        }
    }

    WaitingRing {
        anchors.centerIn: coins
        visible: !root.isBonusAvailable
    }
}
