import QtQuick
import Norvane

DonationsView {
    id: root


    StorePage {
        anchors.fill: parent
        hasStampCard: root.hasStampCard

        VipDonationCard {
            visible: root.vipProduct.id !== undefined
            product: root.vipProduct
            held: root.held[root.vipProduct.id] ?? 0
            onClicked: root.Buy(product.id)
        }

        ProductSections {
            width: parent.width
            sections: root.sections
            held: root.held
            onTapped: itemId => root.Buy(itemId)
        }
    }

    WaitingDomino { isWaiting: root.isLoading }
}
