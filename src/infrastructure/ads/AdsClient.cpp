/*
 * Makes an interstitial wait for its turn among the overlays before the service shows it, and
 * passes the user's restored signal on to the service as a reason to retry at once.
 */
#include "infrastructure/ads/AdsClient.h"

#include "domain/services/overlay/OverlayAction.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Infrastructure::Ads {

AdsClient::AdsClient(std::shared_ptr<AppLovinAdsService> ads, std::shared_ptr<AdFlags> flags,
                     std::shared_ptr<Domain::Services::Overlay::IOverlayManagerService> overlays,
                     std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user)
    : ads_(std::move(ads)), flags_(std::move(flags)), overlays_(std::move(overlays))
{
    Own(user->OnRestored().SafeSubscribe([this] { ads_->TryNow(); }));
}

Base::Task<> AdsClient::ShowInterstitial(QString placementId)
{
    const Base::TaskCompletionSource<bool> turn;
    const auto action = std::make_shared<Domain::Services::Overlay::OverlayAction>([turn] {
        turn.TrySetResult(true);
        return Base::CompletedTask();
    });
    // Subscribed before the action is queued, so that no hiding is missed. If the action is hidden
    // before it ran, the answer is false; after a turn has come, this changes nothing.
    const Base::Disposable dropped =
        action->OnAfterHide().SafeSubscribe([] {}, {}, [turn] { turn.TrySetResult(false); });
    overlays_->AddAction(action);
    const bool isMyTurn = co_await turn.GetTask();
    if (!isMyTurn)
        throw Domain::Ads::InterstitialShowException(QStringLiteral("the player is in a match"));
    // Set up before the showing, so that the action is hidden even when the showing throws.
    const Base::Finally next(*this, [action] { action->Hide(); });
    const Base::Task<> showing = ads_->ShowInterstitial(placementId);
    co_await showing;
}

}  // namespace Norvane::Infrastructure::Ads
