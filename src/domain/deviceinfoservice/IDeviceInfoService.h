#pragma once

#include <QString>

namespace Norvane::Domain::DeviceInfoService {

class IDeviceInfoService {
public:
    virtual ~IDeviceInfoService() = default;

    /// Names this device, always the same. A guest's account hangs on it alone.
    virtual QString GetDeviceIdentifier() = 0;
};

}  // namespace Norvane::Domain::DeviceInfoService
