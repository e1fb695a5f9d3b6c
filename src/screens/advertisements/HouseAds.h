#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "base/time/Clock.h"
#include "domain/ads/IAdsClient.h"
#include "domain/ads/IAdsService.h"

namespace Norvane::Base {
class Scope;
}
namespace Norvane::UI {
class QmlHost;
}
namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::UI::Advertisements {

/// No advertiser knows this platform. So the house shows a little film of its own where a film earns something, and
/// nothing anywhere else.
class HouseAds : public Domain::Ads::IAdsClient, public Domain::Ads::IAdsService, public Base::Owner {
public:
    HouseAds(Base::Scope& scope, std::shared_ptr<QmlHost> host, std::shared_ptr<Audio::AudioService> audio,
             std::shared_ptr<Base::Clock> clock);
    ~HouseAds() override { EndLife(); }

    void Init(const QString&) override {}
    bool IsBannerEnabledFromConfig() const override { return false; }
    double GetBannerHeight() const override { return 0; }
    void ShowBanner() override {}
    void DestroyBanner() override {}
    bool IsInterstitialReady() const override { return false; }
    bool IsInterstitialEnabledFromConfig() const override { return false; }
    Base::Task<> ShowInterstitial(QString placementId) override;

    bool IsRewardedVideoReady() const override { return isFilmReady_.Value(); }
    Base::Observable<bool> GetRewardedVideoReadyObservable() const override { return isFilmReady_; }
    /// The projectionist needs a moment between two films.
    void LoadRewardedVideo() override;
    Base::Task<bool> ShowRewardedVideo(QString placementId) override;
    void Clear() override {}

private:
    Base::Scope& scope_;
    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Base::Clock> clock_;
    Base::ReactiveProperty<bool> isFilmReady_{true};
    Base::Disposable loading_;
};

}  // namespace Norvane::UI::Advertisements
