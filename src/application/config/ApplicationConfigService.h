#pragma once

#include "application/config/ApplicationConfig.h"

#include <memory>

namespace Norvane::Domain::PersistentData {
class DeveloperSettingsPersistentRepository;
}

namespace Norvane::Application::Config {

/// The configurations that come with the build, from `assets/config`.
struct ConfigAssets {
    ApplicationEnvironmentConfig environmentConfig;
    ApplicationConfig developmentConfig;
    ApplicationConfig qaConfig;
    ApplicationConfig productionConfig;
    DeveloperToolsConfig developerTools;

    static ConfigAssets Packaged();
};

/// The configuration of the build's environment, chosen once at the start. A tester's own addresses come before it; in
/// development, the address in the environment variable DOMINOES_BACKEND stands in for both of its addresses.
class ApplicationConfigService {
public:
    ApplicationConfigService(std::shared_ptr<Domain::PersistentData::DeveloperSettingsPersistentRepository> settings,
                             std::shared_ptr<const ConfigAssets> assets);

    const ApplicationConfig& Config() const { return config_; }
    const QString& Environment() const { return environment_; }
    const DeveloperToolsConfig& DeveloperTools() const { return developerTools_; }

private:
    QString environment_;
    ApplicationConfig config_;
    DeveloperToolsConfig developerTools_;
};

}  // namespace Norvane::Application::Config
