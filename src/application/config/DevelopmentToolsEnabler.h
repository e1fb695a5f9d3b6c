#pragma once

#include <memory>

namespace Norvane::Domain::DeviceInfoService {
class IDeviceInfoService;
}

namespace Norvane::Application::Config {

class ApplicationConfigService;

/// Whether the developers' tools are in the game: in production only on the devices that the configuration names.
class DevelopmentToolsEnabler {
public:
    DevelopmentToolsEnabler(const std::shared_ptr<ApplicationConfigService>& config,
                            const std::shared_ptr<Domain::DeviceInfoService::IDeviceInfoService>& device);

    bool AreEnabled() const { return areEnabled_; }

private:
    bool areEnabled_;
};

}  // namespace Norvane::Application::Config
