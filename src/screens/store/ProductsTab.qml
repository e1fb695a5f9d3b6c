import QtQuick
import Norvane

ProductsView {
    id: root

    property string category  // to scroll to once it is there

    signal categoryShown()

    function showCategory() {
        if (category === "" || sections.length === 0)
            return
        LayOut()
        const place = products.placeOf(category)
        if (place >= 0)
            page.scrollTo(products.y + place)
        categoryShown()
    }

    onSectionsChanged: Qt.callLater(showCategory)
    onCategoryChanged: Qt.callLater(showCategory)

    StorePage {
        id: page

        anchors.fill: parent
        hasStampCard: root.hasStampCard

        DailyDealCard {
            visible: root.dailyDeal.id !== undefined
            deal: root.dailyDeal
            onClicked: root.BuyDailyDeal()
        }

        PromoOffers {}

        VipCard {}

        ProductSections {
            id: products

            width: parent.width
            sections: root.sections
            firstCard: root.hasFreeChips ? freeChips : null
            firstCardIn: "currency"
            onTapped: itemId => root.Buy(itemId)
        }
    }

    Component {
        id: freeChips

        FreeChipsCard {
            id: card

            onCoinsExpected: areComing => root.ExpectCoins(areComing ? card : null)
        }
    }

    WaitingDomino { isWaiting: root.isLoading }
}
