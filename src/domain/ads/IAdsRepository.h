#pragma once

#include "base/time/Clock.h"

#include <QString>

#include <vector>

namespace Norvane::Domain::Ads {

/// How often advertisements may come, and when the last ones came.
class IAdsRepository {
public:
    virtual ~IAdsRepository() = default;
    /// By which advertisers know this device; empty where it has none.
    virtual QString GetAdvertisingId() const = 0;
    virtual int GetInterstitialMinLevel() const = 0;
    // Seconds.
    virtual int GetInterstitialIntervalTime() const = 0;
    virtual int GetRewardedVideoIntervalTime() const = 0;
    /// The claims of bonuses that may show an advertisement.
    virtual const std::vector<QString>& GetDailyBonusPlacementIds() const = 0;
    /// From 0 to 1.
    virtual double GetInterstitialProbability() const = 0;
    // By the clock that never jumps; long ago until one was shown in this run.
    virtual Base::Milliseconds GetInterstitialShownTime() const = 0;
    virtual Base::Milliseconds GetRewardedVideoShownTime() const = 0;
    virtual void SetInterstitialShownTime(Base::Milliseconds time) = 0;
    virtual void SetRewardedVideoShownTime(Base::Milliseconds time) = 0;

    /// Whether the player has been left in peace for long enough.
    bool IsTimeForInterstitial(Base::Milliseconds now) const
    {
        return now - GetInterstitialShownTime() >= std::chrono::seconds(GetInterstitialIntervalTime()) &&
               now - GetRewardedVideoShownTime() >= std::chrono::seconds(GetRewardedVideoIntervalTime());
    }
};

}  // namespace Norvane::Domain::Ads
