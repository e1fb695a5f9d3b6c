#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Ads {

class IAdsClient {
public:
    virtual ~IAdsClient() = default;

    virtual bool IsBannerEnabledFromConfig() const = 0;
    virtual bool IsInterstitialReady() const = 0;
    virtual bool IsInterstitialEnabledFromConfig() const = 0;
    virtual Base::Task<> ShowInterstitial(QString placementId) = 0;
};

}  // namespace Norvane::Domain::Ads
