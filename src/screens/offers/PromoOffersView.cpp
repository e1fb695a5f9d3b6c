#include "screens/offers/PromoOffersView.h"

#include "base/injection/Scope.h"
#include "screens/store/Cashier.h"

#include <algorithm>

namespace Norvane::UI::Offers {

void PromoOffersView::Construct(Base::Scope& scope)
{
    store_ = scope.Resolve<Domain::Store::IStoreRepository>();
    cashier_ = scope.Resolve<Store::Cashier>();
    Follow(scope.Resolve<Domain::Analytics::IPromoOffers>()->StoreBehaviorSubject()).Forget();
}

Base::Task<> PromoOffersView::Follow(Base::Observable<std::vector<Offer>> offers)
{
    const auto catalogue = co_await store_->GetStoreProducts();
    for (const Domain::Store::StoreProduct& product : catalogue)
        products_.emplace(product.item.id, product);
    Own(offers.SafeSubscribe([this](const std::vector<Offer>& now) { ShowOffers(now); }));
}

void PromoOffersView::ShowOffers(const std::vector<Offer>& offers)
{
    const auto isOffered = [&offers](const QString& id) {
        return std::any_of(offers.begin(), offers.end(), [&id](const Offer& offer) { return offer.productId == id; });
    };
    for (int place = cards_.Count() - 1; place >= 0; --place) {
        if (!isOffered(cards_[place].productId))
            cards_.RemoveAt(place);
    }
    for (const Offer& offer : offers) {
        const bool isShown = std::any_of(cards_.begin(), cards_.end(), [&offer](const PromoCardRecord& card) {
            return card.productId == offer.productId;
        });
        if (!isShown && products_.contains(offer.productId))
            cards_.Insert(0, {offer.productId, offer.imageUrl, static_cast<double>(offer.expiresAt.value_or(0))});
    }
    SetCount(cards_.Count());
}

Base::Task<> PromoOffersView::BuyProduct(QString productId)
{
    const auto product = products_.find(productId);
    if (product == products_.end())
        co_return;
    const auto purchase = cashier_->Buy(product->second);
    co_await purchase;
}

}  // namespace Norvane::UI::Offers
