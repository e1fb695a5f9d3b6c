/*
 * Offers the game's own film as a rewarded video and refuses interstitials. Showing a film takes
 * the ready flag away, waits for the view's answer and returns it: true if the player saw the end.
 * The next film is ready four seconds later.
 */
#include "screens/advertisements/HouseAds.h"

#include "domain/ads/RewardedVideoExceptions.h"
#include "screens/advertisements/HouseFilmView.h"
#include "ui/audio/AudioService.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI::Advertisements {

namespace {
constexpr Base::Milliseconds untilNextFilm{4000};
}

HouseAds::HouseAds(Base::Scope& scope, std::shared_ptr<QmlHost> host, std::shared_ptr<Audio::AudioService> audio,
                   std::shared_ptr<Base::Clock> clock)
    : scope_(scope), host_(std::move(host)), audio_(std::move(audio)), clock_(std::move(clock))
{
}

Base::Task<> HouseAds::ShowInterstitial(QString placementId)
{
    throw Domain::Ads::InterstitialShowException(QStringLiteral("no advertisement for ") + placementId);
    // Never reached, but it makes this a coroutine, so the exception travels in the task.
    co_return;
}

void HouseAds::LoadRewardedVideo()
{
    if (!isFilmReady_.Value() && !loading_)
        loading_ = clock_->After(untilNextFilm, [this] {
            loading_.Dispose();
            isFilmReady_ = true;
        });
}

Base::Task<bool> HouseAds::ShowRewardedVideo(QString)
{
    if (!isFilmReady_.Value())
        throw Domain::Ads::RewardedVideoNotReadyException();
    isFilmReady_ = false;
    // Runs however the coroutine ends, by an exception too. The flag is already false by then, as
    // LoadRewardedVideo requires.
    const Base::Finally next(*this, [this] { LoadRewardedVideo(); });
    auto* film =
        host_->Create<HouseFilmView>(QStringLiteral("HouseFilm"), scope_, host_->Root().LayerItem(Layer::Popups));
    const auto end = film->OnEnd().AsTask();
    co_return co_await end;
}

}  // namespace Norvane::UI::Advertisements
