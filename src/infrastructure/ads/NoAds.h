/*
 * Answers for both advertisement interfaces with nothing: each readiness or configuration query
 * yields false, and loading, showing or clearing a banner or video does nothing. The two Show
 * methods for full-screen advertisements end in an exception, so a caller has to ask for readiness
 * first or catch it.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/ads/IAdsClient.h"
#include "domain/ads/IAdsService.h"
#include "domain/ads/RewardedVideoExceptions.h"

namespace Norvane::Infrastructure::Ads {

/// This platform has no advertisements.
class NoAds : public Domain::Ads::IAdsClient, public Domain::Ads::IAdsService {
public:
    void Init(const QString&) override {}
    bool IsBannerEnabledFromConfig() const override { return false; }
    bool IsInterstitialReady() const override { return false; }
    bool IsInterstitialEnabledFromConfig() const override { return false; }
    Base::Task<> ShowInterstitial(QString placementId) override
    {
        throw Domain::Ads::InterstitialShowException(QStringLiteral("no advertisement for ") + placementId);
        // Not reached, but it makes this function a coroutine: the throw goes to the promise of
        // the task, not straight out of the call.
        co_return;
    }
    bool IsRewardedVideoReady() const override { return false; }
    void LoadRewardedVideo() override {}
    Base::Task<bool> ShowRewardedVideo(QString) override
    {
        throw Domain::Ads::RewardedVideoNotReadyException();
        co_return false;
    }
    double GetBannerHeight() const override { return 0; }
    void ShowBanner() override {}
    void DestroyBanner() override {}
    Base::Observable<bool> GetRewardedVideoReadyObservable() const override { return isVideoReady_; }
    void Clear() override {}

private:
    // Starts as false, and no method here pushes another value.
    Base::BehaviorSubject<bool> isVideoReady_{false};
};

}  // namespace Norvane::Infrastructure::Ads
