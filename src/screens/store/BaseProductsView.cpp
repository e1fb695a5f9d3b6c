/*
 * Loads the store's products, hands them to the derived tab to show, and sells them by item id.
 * Load empties the list of what can be bought and calls ShowStore, which fills it again through
 * ShowSections and Offer. Buy looks the id up in that list and leaves the sale to the cashier.
 */
#include "screens/store/BaseProductsView.h"

#include "base/injection/Scope.h"
#include "domain/bonuses/IStampCardRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/store/Cashier.h"
#include "screens/store/ProductLooks.h"

#include <algorithm>

namespace Norvane::UI::Store {

using namespace Domain::Store;

void BaseProductsView::Construct(Base::Scope& scope)
{
    // Load and ShowStore use these members, so they are resolved before anything can start a load.
    texts_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    getProducts_ = scope.Resolve<GetStoreProductsUseCase>();
    cashier_ = scope.Resolve<Cashier>();
    const auto stampCards = scope.Resolve<Domain::Bonuses::IStampCardRepository>();
    Own(stampCards->GetStampCard().SafeSubscribe([this](const Domain::Bonuses::StampCard& card) {
        if (card.IsOpen())
            SetHasStampCard(true);  // its room stays when it goes
    }));
    // It was opened without a connection, or the device has slept for a day.
    Own(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->OnRestored().SafeSubscribe(
        [this] { Load().Forget(); }));
    Load().Forget();
}

Base::Task<> BaseProductsView::Load()
{
    const Base::Hold wait(*this, ShowLoading());
    const auto store = co_await OrToast(getProducts_->Execute());
    // Without an answer the old cards and the old list stay, and can still be bought from.
    if (!store)
        co_return;
    products_.clear();
    ShowStore(*store);
}

void BaseProductsView::ShowSections(const std::vector<StoreProduct>& products)
{
    // The list grows here while the sections are replaced, so ShowStore should pass all its
    // sections in one call.
    products_.insert(products_.end(), products.begin(), products.end());
    SetSections(SectionsOf(products, *texts_));
}

std::optional<StoreProduct> BaseProductsView::Find(const QString& itemId) const
{
    // If two products share an item id, the first one added wins.
    const auto product = std::find_if(products_.begin(), products_.end(),
                                      [&itemId](const StoreProduct& entry) { return entry.item.id == itemId; });
    return product == products_.end() ? std::nullopt : std::optional(*product);
}

void BaseProductsView::Buy(const QString& itemId)
{
    if (const auto product = Find(itemId))
        Sell(*product).Forget();
}

/// What could not be had may cost something else by now, or be gone.
Base::Task<> BaseProductsView::Sell(StoreProduct product)
{
    const auto purchase = cashier_->Buy(std::move(product));
    // False also comes back when another sale was still running; that reloads the store too.
    if (const bool isBought = co_await purchase; !isBought)
        co_await Load();
}

}  // namespace Norvane::UI::Store

#include "moc_BaseProductsView.cpp"
