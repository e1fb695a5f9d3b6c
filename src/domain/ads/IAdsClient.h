#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Ads {

class IAdsClient {
public:
    virtual ~IAdsClient() = default;
    /// For the player who has signed in; goes on by itself.
    virtual void Init(const QString& analyticsId) = 0;
    virtual bool IsBannerEnabledFromConfig() const = 0;
    virtual bool IsInterstitialReady() const = 0;
    virtual bool IsInterstitialEnabledFromConfig() const = 0;
    /// Ends when the player has closed it; fails with an InterstitialShowException.
    virtual Base::Task<> ShowInterstitial(QString placementId) = 0;
    virtual bool IsRewardedVideoReady() const = 0;
    /// Whether the player has earned its reward; fails with a RewardedVideoNotReadyException.
    virtual Base::Task<bool> ShowRewardedVideo(QString placementId) = 0;
};

}  // namespace Norvane::Domain::Ads
