#pragma once

#include "base/exceptions/Exception.h"
#include "base/task/Task.h"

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

    virtual void ShowBanner() = 0;
    virtual void DestroyBanner() = 0;
    /// Ends when the player has closed it; fails with an InterstitialShowException.
    virtual Base::Task<> ShowInterstitial(QString placementId) = 0;
};

}  // namespace Norvane::Domain::Ads
