#pragma once

#include "base/task/Task.h"

#include <QVariant>

namespace Norvane::Domain::Analytics {

class IAnalyticsService {
public:
    virtual ~IAnalyticsService() = default;

    /// Sends an event with its named values. Callers do not wait for it.
    virtual Base::Task<> SendEvent(QString eventName, QVariantMap eventParams) = 0;
};

}  // namespace Norvane::Domain::Analytics
