#pragma once

#include "base/json/Record.h"

#include <QString>

namespace Norvane::Application::Config {

/// One backend with its keys. The keys are credentials: none is ever logged or shown.
struct ApplicationConfig {
    QString baseUrl;                    ///< of the API, before the version
    QString socketUrl;                  ///< before "/socket.io/"
    QString version;                    ///< of the API; stands between the base address and the endpoint as it is
    int namespaceDestroyDelayInMs = 0;  ///< how long a socket namespace lives on without listeners
    QString VNK_API_SECRET;             ///< signs the registration of a device
    QString appflyerId;
    QString googleServerClientId;  ///< for which players sign in with Google
    QString helpshiftAppId;
    QString helpshiftAndroidId;
    QString helpshiftRestApiKey;
    QString helpshiftDomain;
    QString helpshiftApiUrl;  ///< where feedback is filed
    NORVANE_RECORD(ApplicationConfig, baseUrl, socketUrl, version, namespaceDestroyDelayInMs, VNK_API_SECRET,
                   appflyerId, googleServerClientId, helpshiftAppId, helpshiftAndroidId, helpshiftRestApiKey,
                   helpshiftDomain, helpshiftApiUrl)
};

/// Which backend this build talks to: "development", "qa" or "production".
struct ApplicationEnvironmentConfig {
    QString environment;
    NORVANE_RECORD(ApplicationEnvironmentConfig, environment)
};

/// Who may look behind the scenes. Every player has this file, and a device's identifier is all that a guest signs in
/// with: so it tells the SHA-256 of each.
struct DeveloperToolsConfig {
    std::vector<QString> productionDevices;
    NORVANE_RECORD(DeveloperToolsConfig, productionDevices)
};

}  // namespace Norvane::Application::Config
