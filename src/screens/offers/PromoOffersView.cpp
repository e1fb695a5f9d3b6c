/*
 * Joins the stream of offers with the store's catalogue and keeps one list of cards from both.
 * Follow loads the catalogue and then subscribes; ShowOffers removes outdated cards at once, while
 * a new card waits in ShowWithPicture for its picture. Since that ends later, offered_ keeps the
 * ids of the latest list, against which a late picture is checked.
 */
#include "screens/offers/PromoOffersView.h"

#include "base/injection/Scope.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/store/Cashier.h"

#include <algorithm>

namespace Norvane::UI::Offers {

void PromoOffersView::Construct(Base::Scope& scope)
{
    store_ = scope.Resolve<Domain::Store::IStoreRepository>();
    images_ = scope.Resolve<Domain::Services::Image::IImageService>();
    clock_ = scope.Resolve<Base::Clock>();
    cashier_ = scope.Resolve<Store::Cashier>();
    offers_ = scope.Resolve<Domain::Analytics::IPromoOffers>()->StoreBehaviorSubject();
    Own(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->OnRestored().SafeSubscribe(
        [this] { Follow().Forget(); }));
    Follow().Forget();
}

Base::Task<> PromoOffersView::Follow()
{
    // The catalogue comes first, because ShowOffers passes over an offer whose product is not in
    // products_ and looks at it again only with the next list.
    co_await LoadProducts();
    following_ = offers_.SafeSubscribe([this](const std::vector<Offer>& now) { ShowOffers(now); });
}

Base::Task<> PromoOffersView::LoadProducts()
{
    const auto catalogue = co_await store_->GetStoreProducts();
    // Cleared only after the wait, so purchases can use the old catalogue until the new one is
    // there.
    products_.clear();
    for (const Domain::Store::StoreProduct& product : catalogue)
        products_.emplace(product.item.id, product);
}

void PromoOffersView::ShowOffers(const std::vector<Offer>& offers)
{
    offered_.clear();
    for (const Offer& offer : offers)
        offered_.insert(offer.productId);
    // Goes backwards, so a removal shifts only places already checked. With cards A, B, C and only
    // B on offer, place 2 drops C, 1 keeps B and 0 drops A.
    for (int place = cards_.Count() - 1; place >= 0; --place) {
        if (!offered_.contains(cards_[place].productId))
            cards_.RemoveAt(place);
    }
    SetCount(cards_.Count());
    for (const Offer& offer : offers) {
        if (products_.contains(offer.productId) && !IsShown(offer.productId))
            ShowWithPicture(offer).Forget();
    }
}

bool PromoOffersView::IsShown(const QString& productId) const
{
    return std::any_of(cards_.begin(), cards_.end(),
                       [&productId](const PromoCardRecord& card) { return card.productId == productId; });
}

/// Null when it cannot be had after a few attempts.
Base::Task<Domain::Services::Image::TexturePtr> PromoOffersView::LoadPicture(QString url)
{
    constexpr int attempts = 3;
    constexpr Base::Milliseconds pause{500};
    for (int attempt = 0; attempt < attempts; ++attempt) {
        // C++ allows no co_await in a catch handler, so the pause opens the next attempt. Three
        // failures take two pauses, one second beside the requests themselves.
        if (attempt > 0)
            co_await clock_->Delay(pause);
        const auto picture = images_->GetImage(Domain::Services::Image::ImageCategory::Banner, url);
        const auto loaded = picture->Texture().AsTask();
        try {
            co_await loaded;
            co_return picture;
        } catch (const Base::Exception&) {  // the image service has said so
        }
    }
    co_return nullptr;
}

/// Without its picture an offer says nothing.
Base::Task<> PromoOffersView::ShowWithPicture(Offer offer)
{
    const Domain::Services::Image::TexturePtr picture = co_await LoadPicture(offer.imageUrl);
    // Things may have changed during the wait: the offer may be gone, or a second load for the
    // same product, begun by a later list, may have put its card in first.
    if (!picture || !offered_.contains(offer.productId) || IsShown(offer.productId))
        co_return;
    // Cards stand in the order in which their pictures arrived, the last on top, whatever their
    // order in the list.
    cards_.Insert(
        0, {offer.productId, offer.imageUrl, static_cast<double>(offer.expiresAt.value_or(0)), offer.campaignName});
    SetCount(cards_.Count());
}

Base::Task<> PromoOffersView::BuyProduct(QString productId, QString campaignName)
{
    const auto product = products_.find(productId);
    if (product == products_.end())
        co_return;
    const auto purchase = cashier_->Buy(product->second, Domain::Store::PurchaseSource::Campaign(campaignName));
    if (const bool isBought = co_await purchase; !isBought)
        co_await LoadProducts();  // it may cost something else by now
}

}  // namespace Norvane::UI::Offers

#include "moc_PromoOffersView.cpp"
