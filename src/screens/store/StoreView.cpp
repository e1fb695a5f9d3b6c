/*
 * Runs the store screen: picks the tab that was asked for, reports the visit and answers each
 * purchase with a fitting celebration. Construct subscribes to the cashier and to the player's
 * permissions, OnPayload sets tab and category, and Start lets the strip change the tab from then
 * on. A purchase goes from the cashier to ShowPurchaseAnimation, which counts the running
 * animations in celebrations_.
 */
#include "screens/store/StoreView.h"

#include "base/injection/Scope.h"
#include "base/json/EnumUtils.h"
#include "domain/analytics/IAnalyticsService.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/bonuses/IStampCardRepository.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "domain/store/StorePayload.h"
#include "screens/store/PurchaseAnimation.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI::Store {

using namespace Domain::Store;

void StoreView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    scope_ = &scope;
    host_ = scope.Resolve<QmlHost>();
    notifications_ = scope.Resolve<Domain::Services::NotificationService::INotificationService>();
    engagement_ = scope.Resolve<Domain::Analytics::IBrazeService>();
    analytics_ = scope.Resolve<Domain::Analytics::IAnalyticsService>();
    firebase_ = scope.Resolve<Domain::Analytics::IFirebaseAnalyticsRepository>();
    // Subscribed before the unfinished purchases are delivered below, so that one reported during
    // the delivery is not missed.
    Own(scope.Resolve<Cashier>()->OnProductBought().SafeSubscribe(
        [this](const StoreProduct& product) { ShowPurchaseAnimation(product); }));
    scope.Resolve<PaidGoods>()->DeliverUnfinished().Forget();

    const auto user = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    Own(user->Permissions().SafeSubscribe([this, user](const Domain::Profile::Permissions& permissions) {
        if (!permissions.giftablePacks.enabled)
            tabSelector()->DisableTab(static_cast<int>(StoreTabs::Donations));
        if (!user->SkippiesEnabled())
            tabSelector()->DisableTab(static_cast<int>(StoreTabs::Skippies));
    }));
}

void StoreView::OnPayload(const std::any& payload)
{
    // A missing payload, or one of another type, opens the store with the defaults of
    // StorePayload.
    const auto* store = std::any_cast<StorePayload>(&payload);
    const StorePayload wanted = store ? *store : StorePayload();
    SetTab(static_cast<int>(wanted.tab));
    SetCategory(wanted.scrollToCategory ? Base::EnumUtils::EnumToString(*wanted.scrollToCategory) : QString());
    tabSelector()->SelectTab(tab());
    if (tabSelector()->selectedTab() != tab())
        tabSelector()->SetSelectedTab(-1);  // the strip lacks this one: each of its own leads away
}

void StoreView::Start()
{
    // The first value is where the strip stands already, not a choice of the player; taken, it
    // could replace the tab that OnPayload has set.
    Own(tabSelector()->InitialTabIndex().Skip(1).SafeSubscribe([this](int index) { SetTab(index); }));
    const auto card = scope_->Resolve<Domain::Bonuses::IStampCardRepository>()->GetStampCard().Latest();
    const auto onboarding = scope_->Resolve<Domain::PersistentData::OnboardingPersistentRepository>();
    // The card counts as explained only if there is one, it is open and its tutorial is not done.
    // That holds back StoreOpened alone; shopEntered is sent either way.
    SendStoreOpenEvent(card && card->IsOpen() && !onboarding->Data().IsStampCardTutorialDone.Value());
}

void StoreView::SendStoreOpenEvent(bool isCardExplained)
{
    if (!isCardExplained)
        engagement_->SendEvent(QStringLiteral("StoreOpened")).Forget();
    const QVariantMap shop{{QStringLiteral("shopID"), QStringLiteral("store")},
                           {QStringLiteral("shopName"), QStringLiteral("UNKNOWN")},
                           {QStringLiteral("shopType"), QStringLiteral("iap")}};
    analytics_->SendEvent(QStringLiteral("shopEntered"), shop).Forget();
}

void StoreView::SendDonateStoreOpenEvent() { firebase_->SendEvent(QStringLiteral("donate_store_open")); }

void StoreView::ShowPurchaseAnimation(const StoreProduct& product)
{
    if (product.item.giftOnly)
        return;
    // The item's type is asked before the group, so a VIP item gets its popup whatever category it
    // is sold in.
    if (product.item.type == Domain::Items::ItemType::Vip) {
        scope_->Resolve<Domain::Main::IMetagameNavigator>()->GoToVipPopup(true).Forget();
        return;
    }
    if (product.group == EStoreCategory::Boosters) {
        notifications_->ShowXpBoosterActivatedPopup(product.item.data.clientPreviewUrl);
        return;
    }
    auto* animation =
        host_->Create<PurchaseAnimation>(QStringLiteral("PurchaseShow"), *scope_, purchaseAnimationContainer());
    animation->setSize(purchaseAnimationContainer()->size());
    // Purchases may overlap, hence a count and not a flag: with two animations it goes 1, 2, then
    // 1 when the first has faded, and isCelebrating turns false only at 0. The subscription stands
    // before Play, so the end cannot be missed.
    SetIsCelebrating(++celebrations_ > 0);
    Own(animation->OnDestroyed().SafeSubscribe([this] { SetIsCelebrating(--celebrations_ > 0); }));
    animation->Play(product, myBalance()->GetBalanceAmountTextPos());
}

}  // namespace Norvane::UI::Store

#include "moc_StoreView.cpp"
