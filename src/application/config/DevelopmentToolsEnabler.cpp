#include "application/config/DevelopmentToolsEnabler.h"

#include "application/config/ApplicationConfigService.h"
#include "domain/deviceinfoservice/IDeviceInfoService.h"

#include <algorithm>

namespace Norvane::Application::Config {

DevelopmentToolsEnabler::DevelopmentToolsEnabler(
    const std::shared_ptr<ApplicationConfigService>& config,
    const std::shared_ptr<Domain::DeviceInfoService::IDeviceInfoService>& device)
    : areEnabled_(config->Environment() == u"development" || config->Environment() == u"qa")
{
    const auto& devices = config->Config().developmentToolsDevices;
    if (!areEnabled_ && !devices.empty())
        areEnabled_ = std::find(devices.begin(), devices.end(), device->GetDeviceIdentifier()) != devices.end();
}

}  // namespace Norvane::Application::Config
