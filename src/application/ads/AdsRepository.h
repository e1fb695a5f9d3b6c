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
    QDateTime GetInterstitialShownTime() const override { return interstitialShownTime_; }
    const std::vector<QString>& GetDailyBonusPlacementIds() const override
    {
        return config_->Content().ads.interstitials.requirements.bonusClaim;
    }
    QDateTime GetRewardedVideoShownTime() const override { return rewardedVideoShownTime_; }
    void SetInterstitialShownTime(const QDateTime& time) override { interstitialShownTime_ = time; }
    void SetRewardedVideoShownTime(const QDateTime& time) override { rewardedVideoShownTime_ = time; }

private:
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    QDateTime interstitialShownTime_;
    QDateTime rewardedVideoShownTime_;
};

}  // namespace Norvane::Application::Ads
