/*
 * Passes the game's requests on to AppLovinAdsService and answers questions about the
 * configuration from AdFlags. Interstitials first queue as an overlay action, whereas rewarded
 * videos go straight to the service.
 */
#pragma once

#include "domain/ads/IAdsClient.h"
#include "infrastructure/ads/AdFlags.h"
#include "infrastructure/ads/AppLovinAdsService.h"

namespace Norvane::Domain::Services::Overlay {
class IOverlayManagerService;
}

namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Infrastructure::Ads {

/// Where the game asks for advertisements. Those that it shows by itself take their turn among all that it puts before
/// the player.
class AdsClient : public Domain::Ads::IAdsClient, public Base::Owner {
public:
    // The user repository serves only for a subscription made here and is not kept as a member.
    AdsClient(std::shared_ptr<AppLovinAdsService> ads, std::shared_ptr<AdFlags> flags,
              std::shared_ptr<Domain::Services::Overlay::IOverlayManagerService> overlays,
              std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user);

    // Returns before the start is done, since the service first waits for the flags. Until the
    // network has started, both readiness questions below answer false.
    void Init(const QString& analyticsId) override { ads_->Init(analyticsId).Forget(); }
    bool IsBannerEnabledFromConfig() const override { return flags_->AreBannersAllowed(); }
    bool IsInterstitialEnabledFromConfig() const override { return flags_->AreAdsAllowed(); }
    // More than a question: when none is ready and the flags allow it, the service starts loading.
    bool IsInterstitialReady() const override { return ads_->IsInterstitialReady(); }
    Base::Task<> ShowInterstitial(QString placementId) override;
    bool IsRewardedVideoReady() const override { return ads_->IsRewardedVideoReady(); }
    Base::Task<bool> ShowRewardedVideo(QString placementId) override { return ads_->ShowRewardedVideo(placementId); }

private:
    std::shared_ptr<AppLovinAdsService> ads_;
    std::shared_ptr<AdFlags> flags_;
    std::shared_ptr<Domain::Services::Overlay::IOverlayManagerService> overlays_;
};

}  // namespace Norvane::Infrastructure::Ads
