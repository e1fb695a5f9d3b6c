import QtQuick
import Norvane

SocialPlayersView {
    id: root

    // Those that have come at the same time appear one after the other.
    property int newCards: 0

    function forgetNewCards() {
        newCards = 0;
    }

    searchTextInput: search
    lastSeen: grid.lastSeen

    onNewCardsChanged: Qt.callLater(forgetNewCards)

    GridArea {
        id: grid

        x: Theme.margin / 2
        y: head.height + Theme.gap
        width: parent.width - 2 * x
        height: parent.height - y
        columns: 3
        cellHeight: 350
        model: root.players
        delegate: SocialUserElement {
            width: GridView.view.cellWidth
            height: GridView.view.cellHeight
            userId: model.userId
            username: model.username
            picture: model.avatar
            level: model.level
            isOnline: model.isOnline
            vipExpireAt: model.vipExpireAt
            Component.onCompleted: appear(root.newCards++)
            GridView.onReused: appear(root.newCards++)
        }
        onDragEnded: root.LookFurther()
    }

    Column {
        id: head

        x: Theme.margin
        width: parent.width - 2 * x
        spacing: 18

        Item {
            width: parent.width
            height: search.height
            z: 1

            InputField {
                id: search

                width: parent.width - find.width - Theme.gap
                placeholder: hint.text
                inputMethodHints: Qt.ImhNoPredictiveText
                shouldHaveClearButton: true

                LocalizedTMP {
                    id: hint

                    key: "SOCIAL/SEARCH_USER"
                }
            }

            IconButton {
                id: find

                anchors.right: parent.right
                color: "green"
                icon: "search"
                onClicked: root.Search()
            }
        }

        TavernShade {
            width: parent.width
            height: 92

            ButtonExt {
                id: onlyOnline

                x: 14
                width: box.width + Theme.gap + onlyText.width
                height: parent.height
                onClicked: root.ToggleOnlineOnly()

                Rectangle {
                    id: box

                    anchors.verticalCenter: parent.verticalCenter
                    width: 68
                    height: 68
                    radius: 16
                    color: Theme.ivory
                    border.width: 4
                    border.color: Theme.brass
                    scale: onlyOnline.isPressed ? 0.92 : 1

                    CheckMark {
                        anchors.centerIn: parent
                        visible: root.isOnlineOnly
                    }
                }

                GameText {
                    id: onlyText

                    x: box.width + Theme.gap
                    width: Math.min(implicitWidth, root.width * 0.4)
                    height: parent.height
                    key: "SOCIAL/SEARCH_ONLINE_ONLY"
                    wraps: true
                    align: Text.AlignLeft
                    size: Theme.smallText
                }
            }

            Row {
                anchors.right: parent.right
                anchors.rightMargin: 24
                height: parent.height
                spacing: 14
                visible: root.usersOnline !== ""

                GameText {
                    width: Math.min(implicitWidth, root.width * 0.3)
                    height: parent.height
                    key: "SOCIAL/USERS_ONLINE"
                    wraps: true
                    size: Theme.smallText
                }

                PlainText {
                    height: parent.height
                    text: root.usersOnline
                    color: "#b9e08c"
                }
            }
        }
    }

    TavernShade {
        anchors.centerIn: grid
        width: nobody.width + 2 * Theme.margin
        height: 110
        opacity: root.isNobodyFound ? 1 : 0

        Behavior on opacity {
            NumberAnimation { duration: 300; easing.type: Easing.InOutSine }
        }

        GameText {
            id: nobody

            x: Theme.margin
            width: Math.min(implicitWidth, root.width - 6 * Theme.margin)
            height: parent.height
            key: "SOCIAL/NO_USERS_FOUND"
            size: Theme.headText
        }
    }

    WaitingDomino {
        anchors.centerIn: grid
        isWaiting: root.isLoading
    }

    WaitingDomino {
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Theme.gap
        width: 100
        height: 100
        isWaiting: root.isLoadingMore
    }
}
