#pragma once

#include "base/task/Task.h"

#include <QVariantMap>

namespace Norvane::Domain::Analytics {

/// Decides from what the player does which offers and messages he gets.
class IBrazeService {
public:
    virtual ~IBrazeService() = default;
    virtual Base::Task<> SetUserId(QString analyticsId) = 0;
    /// Never fails.
    virtual Base::Task<> SendEvent(QString eventName, QVariantMap parameters = {}) = 0;
};

}  // namespace Norvane::Domain::Analytics
