/*
 * Offers one pack that makes up for a shortage of coins, and closes once it is bought or when none
 * is found. OnPayload stores the shortage and Load reads it after Start, so the payload has to
 * come first. A purchase that does not go through leads back to Load, which looks for a pack anew.
 */
#include "screens/offers/NotEnoughCoinsView.h"

#include "base/injection/Scope.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/store/Cashier.h"
#include "screens/store/ProductLooks.h"
#include "ui/audio/AudioService.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Offers {

void NotEnoughCoinsView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    findPack_ = scope.Resolve<Domain::Store::GetNotEnoughCoinsProductUseCase>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    audio_ = scope.Resolve<Audio::AudioService>();
    cashier_ = scope.Resolve<Store::Cashier>();
    const auto profile = scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->Profile().Latest();
    scope.Resolve<Domain::Analytics::IFirebaseAnalyticsRepository>()->SendEvent(
        QStringLiteral("notEnoughCoinsShown"), {{QStringLiteral("level"), profile ? profile->level : 0}});
}

void NotEnoughCoinsView::OnPayload(const std::any& payload)
{
    // The pointer form of any_cast gives null instead of throwing, so an empty payload or one of
    // another type leaves the shortage as it was, at first 0.
    if (const auto* missing = std::any_cast<int>(&payload))
        missingCoins_ = *missing;
}

void NotEnoughCoinsView::Start()
{
    audio_->PlayEffect(QStringLiteral("popup_scroll_openning"));
    Load().Forget();
}

Base::Task<> NotEnoughCoinsView::Load()
{
    const Base::Hold wait(*this, ShowLoading());
    // The check at the end looks only at pack_, so the pack of an earlier search must not remain
    // to stand for this one.
    pack_.reset();
    const Base::Finally end(*this, [this] {
        if (!pack_)
            Exit();  // there is nothing to offer
    });
    pack_ = co_await findPack_->Execute(missingCoins_);
    if (pack_)
        SetProduct(Store::LooksOf(*pack_, *localization_));
}

Base::Task<> NotEnoughCoinsView::BuyPack()
{
    // Empty while Load is still searching, when there is nothing to buy yet.
    if (!pack_)
        co_return;
    const auto purchase = cashier_->Buy(*pack_);
    if (const bool isBought = co_await purchase; isBought)
        Exit();
    else
        co_await Load();  // it may cost something else by now
}

void NotEnoughCoinsView::MoreOffers()
{
    // Should closing the modals destroy this view, navigator_ goes with it; the local pointer
    // keeps the navigator for the call to GoToStore.
    const auto navigator = navigator_;  // this closes too
    navigation_->CloseAllModals();
    navigator->GoToStore(Domain::Store::StoreTabs::Store, {}).Forget();
}

void NotEnoughCoinsView::Leave()
{
    SetIsLeaving(true);
    audio_->PlayEffect(QStringLiteral("popup_scroll_closing"));
}

}  // namespace Norvane::UI::Offers

#include "moc_NotEnoughCoinsView.cpp"
