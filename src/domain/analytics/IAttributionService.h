#pragma once

#include "base/reactive/Observable.h"

#include <QVariantMap>

namespace Norvane::Domain::Analytics {

/// Tells the service that knows which campaign has brought a player what has become of him, and brings the links of
/// campaigns.
class IAttributionService {
public:
    virtual ~IAttributionService() = default;
    virtual void SetUserId(const QString& userId) = 0;
    virtual void SendEvent(const QString& name, const QVariantMap& parameters = {}) = 0;
    virtual QString AcquisitionChannel() const = 0;
    // Who has sent the player; empty for most.
    virtual QString AffiliateId() const = 0;
    virtual QString ReferralId() const = 0;
    /// The path that a link leads to, and the token of a link for a new password.
    virtual Base::Observable<QString> OnForwardTo() const = 0;
    virtual Base::Observable<QString> OnForgottenPassword() const = 0;
};

}  // namespace Norvane::Domain::Analytics
