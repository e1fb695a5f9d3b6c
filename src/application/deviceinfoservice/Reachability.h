#pragma once

#include "domain/services/IReachability.h"

#include <memory>

namespace Norvane::Application::Config {
class ApplicationConfigService;
}

namespace Norvane::Application::DeviceInfoService {

/// What the device says about its network. A backend on this very device needs none.
class Reachability : public Domain::Services::IReachability {
public:
    explicit Reachability(std::shared_ptr<Config::ApplicationConfigService> configService);

    bool IsReachable() const override;

private:
    std::shared_ptr<Config::ApplicationConfigService> configService_;
};

}  // namespace Norvane::Application::DeviceInfoService
