#pragma once

#include "domain/ads/IAdsService.h"
#include "infrastructure/ads/FullScreenAds.h"

namespace Norvane::Domain::Analytics {
class IFirebaseAnalyticsRepository;
}
namespace Norvane::Domain::Services {
class AppLifecycleService;
}
namespace Norvane::Infrastructure::Analytics {
class AppsflyerAttributionService;
}

namespace Norvane::Infrastructure::Ads {

class AdFlags;

/// Keeps advertisements ready for the player who has signed in, shows them, and reports what they earn.
class AppLovinAdsService : public Domain::Ads::IAdsService, public Base::Owner {
public:
    AppLovinAdsService(std::shared_ptr<Domain::Ads::IAdNetwork> network, std::shared_ptr<AdFlags> flags,
                       std::shared_ptr<Domain::Services::AppLifecycleService> lifecycle,
                       std::shared_ptr<Base::Clock> clock,
                       std::shared_ptr<Analytics::AppsflyerAttributionService> attribution,
                       std::shared_ptr<Domain::Analytics::IFirebaseAnalyticsRepository> firebase);

    /// Ends when the network has been asked to start.
    Base::Task<> Init(QString userId);
    void Clear() override;
    /// The line is whole again.
    void TryNow();
    Base::Task<bool> OnInitialized() const override { return initialized_.GetTask(); }

    void LoadRewardedVideo() override;
    bool IsRewardedVideoReady() const { return isInitialized_ && rewardedVideos_.IsReady(); }
    Base::Observable<bool> GetRewardedVideoReadyObservable() const override { return rewardedVideos_.Availability(); }
    Base::Task<bool> ShowRewardedVideo(QString placementId) override;

    /// When none is ready, the next one is on its way from here on.
    bool IsInterstitialReady();
    Base::Task<> ShowInterstitial(QString placementId) override;

    Base::Observable<bool> IsBannerAvailable() const override { return isBannerAvailable_; }
    void ShowBanner() override;
    void DestroyBanner() override;
    double GetBannerHeight() const override { return network_->BannerHeight(); }

private:
    void On(const Domain::Ads::AdEvent& event);
    void OnNetworkInitialized();
    void OnBanner(const Domain::Ads::AdEvent& event);
    void TryBanner(std::size_t unit);
    bool MayShow() const;
    void Report(const Domain::Ads::AdImpression& impression) const;

    std::shared_ptr<Domain::Ads::IAdNetwork> network_;
    std::shared_ptr<AdFlags> flags_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Analytics::AppsflyerAttributionService> attribution_;
    std::shared_ptr<Domain::Analytics::IFirebaseAnalyticsRepository> firebase_;

    FullScreenAds interstitials_;
    FullScreenAds rewardedVideos_;
    QString awaitedBanner_;  ///< the unit that is loading
    Base::ReactiveProperty<bool> isBannerAvailable_{false};

    int session_ = 0;  ///< another one for each player who signs in or out
    bool isStarting_ = false;
    bool isInitialized_ = false;
    Base::TaskCompletionSource<bool> initialized_;
    Base::Disposable patience_;
};

}  // namespace Norvane::Infrastructure::Ads
