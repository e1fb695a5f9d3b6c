#pragma once

#include "domain/deviceinfoservice/IDeviceInfoService.h"

#include <memory>

namespace Norvane::Domain::PersistentData {
class ISaveSystem;
}

namespace Norvane::Application::DeviceInfoService {

/// Makes the identifier from the machine's own, or by chance where there is none, and remembers it.
class DeviceInfoService : public Domain::DeviceInfoService::IDeviceInfoService {
public:
    explicit DeviceInfoService(std::shared_ptr<Domain::PersistentData::ISaveSystem> saveSystem)
        : saveSystem_(std::move(saveSystem))
    {
    }

    QString GetDeviceIdentifier() override;

private:
    std::shared_ptr<Domain::PersistentData::ISaveSystem> saveSystem_;
    QString identifier_;
};

}  // namespace Norvane::Application::DeviceInfoService
