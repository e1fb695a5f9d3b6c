#pragma once

#include "base/exceptions/Exception.h"
#include "base/reactive/Observable.h"

#include <QString>

namespace Norvane::Domain::Ads {

/// An advertisement could not be shown.
class InterstitialShowException : public Base::Exception {
public:
    using Exception::Exception;
};

class IAdsService {
public:
    virtual ~IAdsService() = default;
    /// Ends, once in a run, when there may be advertisements.
    virtual Base::Task<bool> OnInitialized() const = 0;
    /// Whether the banner that was asked for is there: now, and whenever that changes.
    virtual Base::Observable<bool> IsBannerAvailable() const = 0;
    /// In canvas units.
    virtual double GetBannerHeight() const = 0;
    virtual void ShowBanner() = 0;
    virtual void DestroyBanner() = 0;
    /// Ends when the player has closed it; fails with an InterstitialShowException.
    virtual Base::Task<> ShowInterstitial(QString placementId) = 0;
    /// Whether there is a film to watch for a reward: now, and whenever that changes.
    virtual Base::Observable<bool> GetRewardedVideoReadyObservable() const = 0;
    virtual void LoadRewardedVideo() = 0;
    /// Whether the player has earned its reward; fails with a RewardedVideoNotReadyException.
    virtual Base::Task<bool> ShowRewardedVideo(QString placementId) = 0;
    /// The player has gone.
    virtual void Clear() = 0;
};

}  // namespace Norvane::Domain::Ads
