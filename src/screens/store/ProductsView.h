#pragma once

#include "domain/profile/Wallet.h"
#include "screens/store/BaseProductsView.h"
#include "ui/widgets/balance/BaseBalance.h"

namespace Norvane::UI::Store {

/// The store's first tab: the day's deal, coins and boosters. `ProductsTab` draws it.
class ProductsView : public BaseProductsView {
    Q_OBJECT
    /// A product as in the sections, with `oldAmount`; empty on a day without one.
    NORVANE_VALUE(QVariantMap, dailyDeal, SetDailyDeal)
    /// Whether coins can be had for a film.
    NORVANE_VALUE(bool, hasFreeChips, SetHasFreeChips)
    NORVANE_SETTING(Norvane::UI::Widgets::MyBalance*, myBalance, SetMyBalance)

public:
    using BaseProductsView::BaseProductsView;

    void Construct(Base::Scope& scope) override;

    /// It may be of something that also stands on the shelf, at its usual price.
    Q_INVOKABLE void BuyDailyDeal()
    {
        if (deal_)
            Sell(*deal_).Forget();
    }
    /// Puts everything in its place at once, not only with the next picture.
    Q_INVOKABLE void LayOut();
    /// The next coins to come fly from there; null for nowhere.
    Q_INVOKABLE void ExpectCoins(QQuickItem* card)
    {
        gainFrom_ = card;
        isGainQuiet_ = false;
    }

protected:
    void ShowStore(const Domain::Store::StoreProductsResult& store) override;

private:
    void OnChips(int chips);

    std::shared_ptr<Widgets::RewardAnimationService> rewards_;
    std::optional<Domain::Store::StoreProduct> deal_;
    std::optional<int> chips_;
    QPointer<QQuickItem> gainFrom_;
    bool isGainQuiet_ = false;  ///< the next one: it follows a purchase, or a chest has shown it
};

}  // namespace Norvane::UI::Store
