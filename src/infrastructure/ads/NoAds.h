#pragma once

#include "domain/ads/IAdsClient.h"
#include "domain/ads/IAdsRepository.h"
#include "domain/ads/IAdsService.h"

namespace Norvane::Infrastructure::Ads {

/// This platform has no advertisements.
class NoAds : public Domain::Ads::IAdsClient, public Domain::Ads::IAdsService, public Domain::Ads::IAdsRepository {
public:
    bool IsInterstitialReady() const override { return false; }
    bool IsInterstitialEnabledFromConfig() const override { return false; }
    Base::Task<> ShowInterstitial(QString placementId) override
    {
        throw Domain::Ads::InterstitialShowException(QStringLiteral("no advertisement for ") + placementId);
        co_return;
    }
    void ShowBanner() override {}
    void DestroyBanner() override {}
    void SetInterstitialShownTime(const QDateTime&) override {}
};

}  // namespace Norvane::Infrastructure::Ads
