#pragma once

#include "base/injection/Scope.h"

#include <QString>

namespace Norvane::Base {
class Clock;
}

namespace Norvane::Composition {

/// The machine that the game runs on.
struct Device {
    std::shared_ptr<Base::Clock> clock;
    QString soundFolder;
    QString dataFolder;
    QString keyFile;           ///< outside the data folder: it opens the secrets there
    QString cacheFolder = {};  ///< for what makes the next start faster; without one, nothing is kept
};

/// The services that live as long as the application.
void InstallApplication(Base::Scope& scope, const Device& device);

}  // namespace Norvane::Composition
