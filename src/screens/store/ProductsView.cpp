/*
 * Fills the first store tab with sections and the daily deal, and shows the player each rise of
 * his chips. Other parts announce what is coming: a sale or a claimed stamp card prize makes the
 * next gain quiet, and ExpectCoins names the card it flies from. OnChips compares each wallet with
 * the last one and uses up those hints at the first real gain.
 */
#include "screens/store/ProductsView.h"

#include "base/injection/Scope.h"
#include "domain/bonuses/IBonusesRepository.h"
#include "domain/bonuses/StampCardPrize.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/store/Cashier.h"
#include "screens/store/ProductLooks.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::UI::Store {

using namespace Domain::Store;
using Domain::Items::ItemType;

namespace {

/// What lies in an item says how much room it needs.
void Polish(QQuickItem& item)
{
    // Children go first, since a parent's size can depend on what they have settled on.
    for (QQuickItem* child : item.childItems())
        Polish(*child);
    item.ensurePolished();
}

}  // namespace

void ProductsView::LayOut() { Polish(*this); }

void ProductsView::Construct(Base::Scope& scope)
{
    // OnChips needs this, so it is resolved before the wallet is subscribed to.
    rewards_ = scope.Resolve<Widgets::RewardAnimationService>();
    Own(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->Wallet().SafeSubscribe(
        [this](const Domain::Profile::Wallet& wallet) { OnChips(wallet.chips); }));
    Own(scope.Resolve<Domain::Bonuses::IBonusesRepository>()->ShopChips().SafeSubscribe(
        [this](const Domain::Bonuses::VideoShopChips& offer) { SetHasFreeChips(offer.isActive); }));
    Own(scope.Resolve<Cashier>()->OnSelling().SafeSubscribe([this](const StoreProduct& product) {
        // Each sale sets the flag anew, so one of another kind clears it. The deal is known by its
        // item id, so the same item bought from the shelf is quiet too.
        isGainQuiet_ = product.item.type == ItemType::ChipPack || product.item.type == ItemType::Booster ||
                       (deal_ && product.item.id == deal_->item.id);
    }));
    Own(scope.Resolve<Domain::Bonuses::StampCardPrize>()->OnClaiming().SafeSubscribe([this] { isGainQuiet_ = true; }));
    // He may have become a VIP elsewhere meanwhile.
    const auto membership = scope.Resolve<Domain::Membership::IMembershipRepository>();
    // The lambda holds the repository itself. It asks on return to the app, not when it is paused.
    Own(scope.Resolve<Domain::Services::AppLifecycleService>()->OnPause().SafeSubscribe([membership](bool isPaused) {
        if (!isPaused)
            membership->RequestMembership().Forget();
    }));
    BaseProductsView::Construct(scope);
}

void ProductsView::ShowStore(const StoreProductsResult& store)
{
    std::vector<StoreProduct> products = store.chipsProducts;
    // Boosters that the server files under Currency are left out, or their cards would land among
    // the chips.
    std::copy_if(store.boosterProducts.begin(), store.boosterProducts.end(), std::back_inserter(products),
                 [](const StoreProduct& booster) { return booster.group != EStoreCategory::Currency; });
    ShowSections(products);
    deal_ = store.dailyDealOffer;
    QVariantMap looks = deal_ ? LooksOf(*deal_, Texts()) : QVariantMap();
    if (deal_) {
        // The old amount is the one without the bonus: 12000 with a bonus of 2000 shows 10000.
        // Without a bonus it is 0, and a bonus above the amount is held at 0 as well.
        const double before = deal_->tierBonus ? deal_->item.amount.value_or(0) - *deal_->tierBonus : 0;
        looks[QStringLiteral("oldAmount")] = Texts().GetLocalizedAmount(static_cast<int>(std::max(0.0, before)));
    }
    SetDailyDeal(looks);
}

void ProductsView::OnChips(int chips)
{
    // The first wallet has nothing to compare with and counts as no gain. After that, 100 followed
    // by 150 is a gain of 50.
    const int gain = chips - std::exchange(chips_, chips).value_or(chips);
    if (gain <= 0)
        return;
    // Both hints serve one gain only. The card is taken before the quiet check, so a quiet gain
    // uses it up too; a loss leaves both for later.
    const QPointer<QQuickItem> from = std::exchange(gainFrom_, nullptr);
    if (std::exchange(isGainQuiet_, false))
        return;
    QQuickItem* balance = myBalance()->GetBalanceAmountTextPos();
    // Also null when the card has been destroyed meanwhile, as QPointer notices that.
    if (!from) {
        rewards_->ShowWithoutAnimation(gain, Widgets::ParticlesType::Coin, balance, false);
        return;
    }
    Widgets::RewardAnimationSettings flight;
    flight.startTransform = from;
    flight.endTransform = balance;
    flight.hasPad = true;
    flight.rewardAmount = gain;
    rewards_->ShowWithAnimation(flight);
}

}  // namespace Norvane::UI::Store

#include "moc_ProductsView.cpp"
