#pragma once

#include "base/task/Task.h"

#include <QVariantMap>

namespace Norvane::Domain::Analytics {

class IAnalyticsService {
public:
    virtual ~IAnalyticsService() = default;
    /// For the player who has signed in; false when nobody counts.
    virtual Base::Task<bool> Init() = 0;
    /// Sends an event with its named values. Callers do not wait for it.
    virtual Base::Task<> SendEvent(QString eventName, QVariantMap eventParams) = 0;
};

}  // namespace Norvane::Domain::Analytics
