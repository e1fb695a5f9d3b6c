import QtQuick
import Norvane

OthersProfileView {
    id: root

    sheet: board
    avatar: portrait
    boosterTimer: booster
    tabSelector: pages.tabs
    profileStats: pages.stats
    achievements: pages.achievements
    reportUserPopup: report
    friendSection: friendship
    profileDuel: duel
    profileGallery: photos
    enterAnimations: [
        FadeIn { target: ground; duration: 0.25 },
        AppearFromY { target: board; startY: -root.height; duration: 0.45 }
    ]
    exitAnimations: [
        FadeOut { target: ground; duration: 0.3 },
        DisappearToY { target: board; destinationY: -root.height; duration: 0.35 }
    ]

    onHeartShaken: heart.shake()
    onVipGiven: vipGift.play()

    PopupGround {
        id: ground

        onClicked: root.ClosePopup()
    }

    ProfileSheet {
        id: board

        width: root.width
        height: root.height
        isVip: root.isVip

        Item {
            width: parent.width
            height: root.isLikeHintShown && root.isPlaying ? 340 : 290

            OthersAvatar {
                id: portrait

                width: 280
                hasName: false
            }

            Column {
                x: portrait.width + 30
                width: parent.width - x - 160
                spacing: 10

                PlainText {
                    width: parent.width
                    height: 84
                    horizontalAlignment: Text.AlignLeft
                    text: root.username
                    size: Theme.titleText
                }

                ProfileChips {
                    visible: root.isLoaded
                    chips: root.chips
                }

                GameText {
                    width: parent.width
                    height: 56
                    visible: root.isPlaying
                    align: Text.AlignLeft
                    key: "PROFILE/USER_IN_MATCH"
                    color: "#f6cb62"
                }
            }

            Art {  // below the name and the coins, which he wants to read
                x: parent.width - width - 150
                y: root.isPlaying ? 240 : 184
                z: 1
                width: hint.width + 70
                height: 96
                kind: "sheet"
                scale: root.isLikeHintShown ? 1 : 0
                transformOrigin: Item.Right

                Behavior on scale { NumberAnimation { duration: 300; easing.type: Easing.OutBack } }

                GameText {
                    id: hint

                    x: 35
                    width: Math.min(implicitWidth, 360)
                    height: parent.height
                    key: "LIKE_TUTORIAL/LIKE_ME"
                    color: Theme.ink
                }
            }

            ProfileHeart {
                id: heart

                x: parent.width - width
                isOn: root.canLike
                isLiked: root.isLiked
                likes: root.likes
                onClicked: root.LikeAccount()
            }

            MenuButton {
                x: parent.width - width - 20
                y: 168
                visible: root.isLoaded
                color: "red"
                icon: "menu"

                WoodButton {
                    width: 480
                    height: 110
                    color: "red"
                    label: "PROFILE/REPORT_USER"
                    size: Theme.bodyText
                    onClicked: root.OpenReport()
                }

                WoodButton {
                    width: 480
                    height: 110
                    color: "red"
                    label: "PROFILE/BLOCK_PLAYER"
                    size: Theme.bodyText
                    onClicked: root.ShowBlockUserPopup()
                }
            }
        }

        // Takes no place in the column: it darkens all but what it tells of.
        Item {
            z: 1

            DuelHint {
                isShown: root.isDuelHintShown
                duelY: duel.y
                onClicked: root.CompleteDuelTutorial()
            }
        }

        Row {
            width: parent.width
            spacing: Theme.gap
            opacity: root.isLoaded ? 1 : 0.4

            FriendSection {
                id: friendship

                width: parent.width - chat.width - Theme.gap - (donate.visible ? donate.width + Theme.gap : 0)
            }

            IconButton {
                id: chat

                width: 130
                height: 130
                isOn: root.canChat
                icon: "chat"
                onClicked: root.NavigateToPrivateChat()
            }

            IconButton {
                id: donate

                visible: root.canDonate
                width: 130
                height: 130
                color: "yellow"
                icon: "gift"
                onClicked: root.NavigateToSendDonations()
            }
        }

        ProfileDuelSection {
            id: duel

            z: root.isDuelHintShown ? 2 : 0
            width: parent.width

            Row {
                x: parent.width - width - 20
                y: -38
                visible: root.isXpBoosted && duel.isAllowed

                XpStar {
                    width: 76
                    height: 76
                }

                CountDown {
                    id: booster
                }
            }
        }

        ProfilePages {
            id: pages

            z: root.isDuelHintShown ? 2 : 0
            hasAchievements: root.areAchievementsEnabled
            isHeadDark: root.isDuelHintShown
        }

        ProfileGalleryStrip {
            id: photos

            width: parent.width
            height: 220
        }
    }

    VipGift {
        id: vipGift

        anchors.fill: parent
        time: root.vipGift
    }

    ReportScroll {
        id: report
    }
}
