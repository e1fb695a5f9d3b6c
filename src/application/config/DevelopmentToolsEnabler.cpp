/*
 * Decides once, in the constructor, whether the developers' tools are enabled. Development and qa
 * have them at once; elsewhere the hash of the device's identifier must stand in the configured
 * list.
 */
#include "application/config/DevelopmentToolsEnabler.h"

#include "application/config/ApplicationConfigService.h"
#include "domain/deviceinfoservice/IDeviceInfoService.h"

#include <QCryptographicHash>

#include <algorithm>

namespace Norvane::Application::Config {

DevelopmentToolsEnabler::DevelopmentToolsEnabler(
    const std::shared_ptr<ApplicationConfigService>& config,
    const std::shared_ptr<Domain::DeviceInfoService::IDeviceInfoService>& device)
    : areEnabled_(config->Environment() == u"development" || config->Environment() == u"qa")
{
    const std::vector<QString>& devices = config->DeveloperTools().productionDevices;
    // With the answer known or no list to search, the identifier is not asked for.
    if (areEnabled_ || devices.empty())
        return;
    const QByteArray identifier = device->GetDeviceIdentifier().toUtf8();
    // toHex writes lower-case digits and the comparison minds case, so the configured hashes must
    // be in lower case.
    const auto hash = QCryptographicHash::hash(identifier, QCryptographicHash::Sha256).toHex();
    areEnabled_ = std::find(devices.begin(), devices.end(), QString::fromLatin1(hash)) != devices.end();
}

}  // namespace Norvane::Application::Config
