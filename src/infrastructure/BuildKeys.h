#pragma once

#include <QString>

namespace Norvane::Infrastructure {

/// What whoever makes a build has from the services of others. Without its key a service is off.
struct BuildKeys {
    bool isProduction = false;
    QString attribution = {};
    QString googleServerClientId = {};  ///< of the backend's project
};

}  // namespace Norvane::Infrastructure
