#pragma once

#include <QDateTime>

namespace Norvane::Domain::Ads {

class IAdsRepository {
public:
    virtual ~IAdsRepository() = default;

    virtual void SetInterstitialShownTime(const QDateTime& time) = 0;
};

}  // namespace Norvane::Domain::Ads
