import QtQuick
import Norvane

MyProfileView {
    id: root

    readonly property bool isOfferingBoosters: isBoosterOffered && !isXpBoosted && !isIngame

    sheet: board
    avatar: portrait
    boosterTimer: booster
    tabSelector: pages.tabs
    profileStats: pages.stats
    achievements: pages.achievements
    profileGallery: photos
    chipsItem: purse.amount
    xpItem: star
    enterAnimations: [
        FadeIn { target: ground; duration: 0.25 },
        AppearFromY { target: board; startY: -root.height; duration: 0.45 }
    ]
    exitAnimations: [
        FadeOut { target: ground; duration: 0.3 },
        DisappearToY { target: board; destinationY: -root.height; duration: 0.35 }
    ]

    component BoosterStar: XpStar {
        readonly property bool isBoosted: root.isXpBoosted && root.isLoaded

        width: 76
        height: 76
    }

    // Where a new photo comes from.
    component PhotoMenu: MenuButton {
        id: menu

        signal chosen(bool fromCamera)

        icon: "camera"
        color: "green"

        WoodButton {
            width: 460
            height: 110
            visible: root.hasCamera
            label: "PROFILE/TAKE_PHOTO"
            size: Theme.bodyText
            onClicked: menu.chosen(true)
        }

        WoodButton {
            width: 460
            height: 110
            label: "PROFILE/CHOOSE_PHOTO"
            size: Theme.bodyText
            onClicked: menu.chosen(false)
        }
    }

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
            height: 300
            z: 1

            PlayerAvatar {
                id: portrait

                width: 290
                hasName: false
                hasStatus: false
            }

            BoosterStar {
                x: 214
                visible: false
                onIsBoostedChanged: isBoosted ? Show() : Hide()
            }

            PhotoMenu {
                x: 200
                y: 190
                visible: !root.isIngame
                enabled: !root.isCelebrating
                onChosen: fromCamera => root.UploadAvatar(fromCamera)
            }

            EditUsername {
                x: portrait.width + 36
                width: parent.width - x - 160
                height: 100
                isIngame: root.isIngame
                isOn: !root.isCelebrating
            }

            ProfileChips {
                id: purse

                x: portrait.width + 36
                y: 112
                chips: root.chips
            }

            ProfileHeart {
                x: parent.width - width
                visible: root.likes !== ""
                likes: root.likes
                enabled: false
            }

            Item {
                x: portrait.width + 36
                y: 212
                width: parent.width - x
                height: 76

                Art {
                    id: bar

                    x: 40
                    y: 12
                    width: parent.width - 110
                    height: 52
                    kind: "groove"

                    Rectangle {
                        x: 9
                        y: 9
                        width: Math.max(height, (parent.width - 18) * root.xpShare)
                        height: parent.height - 18
                        radius: height / 2
                        color: root.isXpBoosted ? Theme.warning : Theme.calm

                        Behavior on width { NumberAnimation { duration: 300; easing.type: Easing.OutQuad } }
                    }

                    PlainText {  // where the star is not
                        x: root.xpShare < 0.5 ? parent.width * root.xpShare + star.width / 2 : 0
                        width: parent.width * Math.max(root.xpShare, 1 - root.xpShare) - star.width / 2
                        height: parent.height
                        text: Math.floor(root.xpShare * 100) + "%"
                        size: Theme.smallText
                        outline: "#a0000000"
                    }
                }

                BoosterStar {
                    id: star

                    x: bar.x + 9 + (bar.width - 18) * root.xpShare - width / 2
                    scale: root.isXpBoosted ? 1.5 : 1
                    onIsBoostedChanged: isBoosted ? Show() : HideParticles()

                    Behavior on x { NumberAnimation { duration: 300; easing.type: Easing.OutQuad } }
                }

                Picture {
                    x: parent.width - width
                    width: 76
                    height: 76
                    name: "ui/level-badge"

                    PlainText {
                        anchors.fill: parent
                        anchors.margins: 10
                        text: root.level + 1
                        size: 36
                    }
                }
            }
        }

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: root.isVip || root.isXpBoosted || root.isOfferingBoosters
            spacing: 2 * Theme.gap

            Row {
                visible: root.isVip
                spacing: 14

                Picture {
                    width: 70
                    height: 70
                    name: "icons/crown"
                }

                PlainText {
                    height: 70
                    text: root.vipTimeLeft
                    color: "#f6cb62"
                    size: Theme.smallText
                }
            }

            ButtonExt {
                width: booster.width
                height: booster.height
                visible: root.isXpBoosted
                isOn: !root.isIngame
                onClicked: root.OpenBoosters()

                CountDown {
                    id: booster
                }
            }

            WoodButton {
                width: 380
                height: 90
                visible: root.isOfferingBoosters
                isOn: !root.isCelebrating
                color: "green"
                label: "PROFILE/BOOSTER_AVAILABLE"
                size: Theme.smallText
                onClicked: root.OpenBoosters()
            }
        }

        ProfilePages {
            id: pages

            hasAchievements: root.areAchievementsEnabled
            unclaimed: root.unclaimedAchievements
        }

        ProfileGalleryStrip {
            id: photos

            width: parent.width
            height: 230
            emptyFrames: root.isIngame ? 3 : 2

            Item {
                width: root.isIngame ? 0 : 130
                height: parent.height
                visible: width > 0

                PhotoMenu {
                    y: 20
                    width: 120
                    height: 120
                    enabled: !root.isCelebrating
                    icon: "plus"
                    onChosen: fromCamera => root.UploadPhoto(fromCamera)
                }

                GameText {
                    x: -10
                    y: 146
                    width: 140
                    height: 70
                    key: "PROFILE/ADD_PHOTO"
                    wraps: true
                    size: 30
                }
            }
        }
    }
}
