#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Analytics {

/// The platform's own services for games, which count players too.
class IGameServices {
public:
    virtual ~IGameServices() = default;
    virtual Base::Task<> Initialize(QString externalUserId, QString environment) = 0;
    virtual QString Version() const = 0;
};

}  // namespace Norvane::Domain::Analytics
