import QtQuick
import Norvane

SendDonationsView {
    id: root

    function choose(itemId) {
        if ((donations.held[itemId] ?? 0) > 0)
            root.Donate(donations, itemId)
        else if (!root.isIngame)
            donations.Buy(itemId)
    }

    isFilled: donations.isFilled
    enterAnimations: [
        FadeIn { target: ground; duration: 0.25 },
        AppearFromY { target: board; startY: -root.height; duration: 0.45 }
    ]
    exitAnimations: [
        FadeOut { target: ground; duration: 0.3 },
        DisappearToY { target: board; destinationY: -root.height; duration: 0.35 }
    ]

    PopupGround {
        id: ground

        onClicked: root.Exit()
    }

    Item {
        id: board

        y: (root.height - height) / 2
        width: root.width
        height: Math.min(root.height - 200, 1500)

        // As high as what it offers needs.
        Item {
            id: sheet

            anchors.verticalCenter: parent.verticalCenter
            width: parent.width
            height: Math.min(parent.height, Math.max(900, donations.y + page.contentHeight + 24))

            Behavior on height { NumberAnimation { duration: 150; easing.type: Easing.OutCubic } }

            Art {
                anchors.fill: parent
                kind: "plate"
            }

            MouseArea {
                anchors.fill: parent
            }

            GameText {
                x: 50
                y: 30
                width: parent.width - 230
                height: 110
                key: "DONATIONS/SEND_DONATION"
                values: [root.receiver]
                isTitle: true
                size: Theme.headText
                color: Theme.brass
            }

            IconButton {
                x: parent.width - width - 40
                y: 30
                color: "red"
                icon: "close"
                onClicked: root.Exit()
            }

            DonationsView {
                id: donations

                y: 150
                width: parent.width
                height: parent.height - y - 24

                StorePage {
                    id: page

                    anchors.fill: parent

                    VipDonationCard {
                        visible: donations.vipProduct.id !== undefined
                        product: donations.vipProduct
                        held: donations.held[donations.vipProduct.id] ?? 0
                        isDonatable: true
                        isOn: held > 0 || !root.isIngame
                        onClicked: root.choose(product.id)
                    }

                    ProductSections {
                        width: parent.width
                        sections: donations.sections
                        held: donations.held
                        isDonatable: true
                        sellsMore: !root.isIngame
                        onTapped: itemId => root.choose(itemId)
                    }
                }

                WaitingDomino { isWaiting: donations.isLoading }
            }
        }
    }
}
