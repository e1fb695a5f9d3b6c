/*
 * Offers free coins for a film or for skippies and runs the claim. Construct listens to the ads,
 * the wallet, the offer and the ended claims; each change leads to Update, which works out all
 * that the card shows from the present state. Claim starts ClaimChips only while the bonus is
 * available, and ClaimChips calls Update at its start and its end.
 */
#include "screens/store/VideoShopChipsView.h"

#include "base/injection/Scope.h"
#include "base/time/Clock.h"
#include "domain/ads/IAdsService.h"
#include "domain/ads/RewardedVideoExceptions.h"
#include "domain/localization/ILocalizationService.h"

namespace Norvane::UI::Store {

using namespace Domain::Bonuses;
using namespace Domain::Services::NotificationService;

namespace {
constexpr Base::Milliseconds timeOfFlight{1000};  // of the coins
}

void VideoShopChipsView::Construct(Base::Scope& scope)
{
    clock_ = scope.Resolve<Base::Clock>();
    texts_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    claim_ = scope.Resolve<ClaimRewardedVideoUseCase>();
    runner_ = scope.Resolve<Domain::Core::UseCaseRunner>();
    notifications_ = scope.Resolve<INotificationService>();
    Own(scope.Resolve<Domain::Ads::IAdsService>()->GetRewardedVideoReadyObservable().SafeSubscribe(
        [this](bool isReady) {
            isFilmReady_ = isReady;
            Update();
        }));
    // The wallet's content is not used here; a change may alter whether skippies can pay, which
    // Update asks anew.
    Own(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->Wallet().SafeSubscribe([this] { Update(); }));
    Own(scope.Resolve<IBonusesRepository>()->ShopChips().SafeSubscribe([this](const VideoShopChips& offer) {
        offer_ = offer;
        Update();
    }));
    Own(runner_->OnEnded().SafeSubscribe([this] { Update(); }));  // of a claim from before the store was closed
}

void VideoShopChipsView::Update()
{
    const bool isUnderWay = isClaiming_ || runner_->IsUnderWay<ClaimRewardedVideoUseCase>();
    SetReward(offer_.reward.chips > 0 ? texts_->GetLocalizedAmount(offer_.reward.chips) : QString());
    SetSkippiesCost(offer_.skippiesCost);
    SetCanUseSkippies(claim_->CanUseSkippies());
    // canUseSkippies() reads what the line above has just set, so the order counts. With skippies
    // the offer itself must be ready, without them a film; a limit of 0 rules out both.
    SetIsBonusAvailable(!isUnderWay && offer_.requirements.limit > 0 &&
                        (canUseSkippies() ? offer_.isReady : isFilmReady_));
}

void VideoShopChipsView::Claim()
{
    // The way of paying is fixed at the tap, so a wallet that changes during the claim does not
    // switch it.
    if (isBonusAvailable())
        ClaimChips(canUseSkippies()).Forget();
}

/// It may wait for the connection; the player goes on meanwhile.
Base::Task<> VideoShopChipsView::ClaimChips(bool useSkippies)
{
    isClaiming_ = true;
    Update();
    // Declared before `end`, which refers to it and is destroyed first. It stays false when the
    // claim throws, and then the expected coins are called off.
    bool isClaimed = false;
    Q_EMIT coinsExpected(true);  // they may come before the claim's answer
    const Base::Finally end(*this, [this, &isClaimed] {
        isClaiming_ = false;
        Update();
        if (!isClaimed)
            Q_EMIT coinsExpected(false);
    });
    const ClaimRewardedVideoCommand command{RewardedBonusType::RewardedVideoShopChips,
                                            QStringLiteral("video_shop_chips"), useSkippies};
    const auto claim = runner_->Run(claim_, command);
    try {
        isClaimed = co_await claim;
        // isClaiming_ stays true meanwhile: an answer after 300 ms frees the card at about 1300
        // ms.
        co_await clock_->Delay(timeOfFlight);  // the second tap of a quick pair pays nothing
    } catch (const Domain::Ads::RewardedVideoNotReadyException&) {
        // The card waits for the next film.
    } catch (const Base::Exception& error) {
        Base::Log::Exception(error);
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
    }
}

}  // namespace Norvane::UI::Store

#include "moc_VideoShopChipsView.cpp"
