/*
 * Lets callers name the player and send events with optional values without depending on the
 * Firebase library itself.
 */
#pragma once

#include <QVariantMap>

namespace Norvane::Domain::Analytics {

class IFirebaseAnalyticsRepository {
public:
    virtual ~IFirebaseAnalyticsRepository() = default;
    virtual void SetUserId(const QString& userId) = 0;
    virtual void SendEvent(const QString& name, const QVariantMap& parameters = {}) = 0;
};

}  // namespace Norvane::Domain::Analytics
