#pragma once

#include <QDateTime>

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
    // Null until one was shown in this run.
    virtual QDateTime GetInterstitialShownTime() const = 0;
    virtual QDateTime GetRewardedVideoShownTime() const = 0;
    virtual void SetInterstitialShownTime(const QDateTime& time) = 0;
    virtual void SetRewardedVideoShownTime(const QDateTime& time) = 0;
};

}  // namespace Norvane::Domain::Ads
