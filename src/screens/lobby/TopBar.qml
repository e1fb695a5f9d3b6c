import QtQuick
import Norvane

TopBarView {
    id: root

    property real spaceAtEnd: 0

    avatar: me
    xpIcon: star
    coinsText: purse.amountText
    balanceButton: purse.button
    buyCoinsButton: buyCoins
    inboxButton: inbox
    cashbackButton: piggyBank
    regAdventBonusButton: calendar

    Art {
        x: -30
        y: -40
        width: parent.width + 60
        height: parent.height + 40
        kind: "panel"
    }

    PlayerAvatar {
        id: me

        x: 14
        y: 10
        width: 152
        hasName: false
        hasStatus: false
        isTappable: true

        CountBadge {
            x: parent.width - width + 4
            message: root.unclaimedAchievements > 0 ? root.unclaimedAchievements : ""
        }

        XpStar {
            id: star

            x: parent.width - width
            y: parent.width - height
            width: 58
            height: 58
            visible: false
        }
    }

    PurseLooks {
        id: purse

        x: 176
        y: 6
        width: buttons.x - x - 6
        height: 104
        picture: "ui/coin"
    }

    WoodButton {
        id: buyCoins

        x: purse.x + 38
        y: 104
        width: purse.width - 38
        height: 70
        label: "TOP_BAR/BUY_COINS"
        size: Theme.smallText

        FingerReach { button: buyCoins }

        CountBadge {
            x: parent.width - width + 8
            y: -14
            message: root.hasVideoBonus && buyCoins.isOn ? "!" : ""
        }
    }

    Row {
        id: buttons

        anchors.right: parent.right
        anchors.rightMargin: root.spaceAtEnd
        height: parent.height

        AdventCalendar {
            id: calendar

            height: parent.height
        }

        PiggyBank {
            id: piggyBank

            height: parent.height
        }

        ButtonExt {
            id: inbox

            width: 104
            height: parent.height

            LobbyButtonLooks {
                button: inbox
                icon: "icons/mail"
                label: "INBOX/HEADER"
                badge: root.unreadNotifications > 0 ? root.unreadNotifications : ""
            }
        }
    }
}
