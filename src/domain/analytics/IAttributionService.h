#pragma once

#include <QVariantMap>

namespace Norvane::Domain::Analytics {

/// Tells the service that knows which campaign has brought a player what has become of him.
class IAttributionService {
public:
    virtual ~IAttributionService() = default;
    virtual void SendEvent(const QString& name, const QVariantMap& parameters = {}) = 0;
};

}  // namespace Norvane::Domain::Analytics
