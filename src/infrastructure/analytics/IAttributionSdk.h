#pragma once

#include "base/reactive/Observable.h"
#include "domain/ads/IAdNetwork.h"

#include <QVariantMap>

namespace Norvane::Infrastructure::Analytics {

/// A link of a campaign, as the service has resolved it.
struct AttributionLink {
    enum class Status { Found, NotFound, Error };
    Status status = Status::Found;
    bool isDeferred = false;  ///< opened before the game was installed
    QVariantMap values = {};
};

class IAttributionSdk {
public:
    virtual ~IAttributionSdk() = default;
    /// With the engagement service's id of this device, when there is one. Store purchases are observed from then on.
    virtual void Start(const QString& developerKey, const QString& engagementDeviceId) = 0;
    virtual void SetUserId(const QString& id) = 0;
    virtual void SendEvent(const QString& name, const QVariantMap& texts) = 0;
    virtual void LogAdRevenue(const Domain::Ads::AdImpression& impression) = 0;
    virtual Base::Observable<AttributionLink> OnLink() const = 0;
};

}  // namespace Norvane::Infrastructure::Analytics
