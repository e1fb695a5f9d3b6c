/*
 * Answers when ads may be shown, partly from the configuration and partly from fixed values: no
 * waiting time between ads and a probability of 1. The level and the placements are read from the
 * configuration at each call, while the times of the last ads live in this object and are
 * forgotten with it.
 */
#pragma once

#include "domain/ads/IAdsRepository.h"
#include "domain/config/IConfigRepository.h"

#include <memory>

namespace Norvane::Application::Ads {

class AdsRepository : public Domain::Ads::IAdsRepository {
public:
    explicit AdsRepository(std::shared_ptr<Domain::Config::IConfigRepository> config) : config_(std::move(config)) {}

    /// Only phones with the services of their store have one.
    QString GetAdvertisingId() const override { return QStringLiteral(""); }
    int GetInterstitialMinLevel() const override { return config_->Content().ads.interstitials.requirements.level; }
    int GetInterstitialIntervalTime() const override { return 0; }
    int GetRewardedVideoIntervalTime() const override { return 0; }
    double GetInterstitialProbability() const override { return 1; }
    Base::Milliseconds GetInterstitialShownTime() const override { return interstitialShownTime_; }
    const std::vector<QString>& GetDailyBonusPlacementIds() const override
    {
        return config_->Content().ads.interstitials.requirements.bonusClaim;
    }
    Base::Milliseconds GetRewardedVideoShownTime() const override { return rewardedVideoShownTime_; }
    void SetInterstitialShownTime(Base::Milliseconds time) override { interstitialShownTime_ = time; }
    void SetRewardedVideoShownTime(Base::Milliseconds time) override { rewardedVideoShownTime_ = time; }

private:
    // Half of the minimum, because subtracting the minimum itself from a current time would
    // overflow. The difference to this value still fits and is longer than any real interval, so
    // an ad that was not shown yet does not hold back the first one.
    static constexpr Base::Milliseconds longAgo = Base::Milliseconds::min() / 2;

    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    Base::Milliseconds interstitialShownTime_ = longAgo;
    Base::Milliseconds rewardedVideoShownTime_ = longAgo;
};

}  // namespace Norvane::Application::Ads
