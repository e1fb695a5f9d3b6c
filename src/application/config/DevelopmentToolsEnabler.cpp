#include "application/config/DevelopmentToolsEnabler.h"

#include "application/config/ApplicationConfigService.h"
#include "base/json/Serialization.h"
#include "domain/deviceinfoservice/IDeviceInfoService.h"

#include <QFile>

#include <algorithm>

namespace Norvane::Application::Config {

namespace {

struct DeveloperTools {
    std::vector<QString> productionDevices;
    NORVANE_RECORD(DeveloperTools, productionDevices)
};

std::vector<QString> DevicesInProduction()
{
    QFile file(QStringLiteral(":/config/developertools.json"));
    return file.open(QIODevice::ReadOnly) ? Base::FromJsonText<DeveloperTools>(file.readAll()).productionDevices
                                          : std::vector<QString>();
}

}  // namespace

DevelopmentToolsEnabler::DevelopmentToolsEnabler(
    const std::shared_ptr<ApplicationConfigService>& config,
    const std::shared_ptr<Domain::DeviceInfoService::IDeviceInfoService>& device)
    : areEnabled_(config->Environment() == u"development" || config->Environment() == u"qa")
{
    const std::vector<QString> devices = DevicesInProduction();
    if (!areEnabled_ && !devices.empty())
        areEnabled_ = std::find(devices.begin(), devices.end(), device->GetDeviceIdentifier()) != devices.end();
}

}  // namespace Norvane::Application::Config
