#pragma once

#include "base/task/Owner.h"
#include "domain/deviceinfoservice/IDeviceInfoService.h"

#include <memory>

namespace Norvane::Domain::PersistentData {
class ISaveSystem;
class ISecretStore;
}  // namespace Norvane::Domain::PersistentData

namespace Norvane::Application::DeviceInfoService {

/// The identifier is all that a guest signs in with. So it is made by chance, once, and kept like a secret. While the
/// kept one cannot be read, another one serves for the run, and the kept one stays.
class DeviceInfoService : public Domain::DeviceInfoService::IDeviceInfoService, public Base::Owner {
public:
    DeviceInfoService(std::shared_ptr<Domain::PersistentData::ISaveSystem> saveSystem,
                      std::shared_ptr<Domain::PersistentData::ISecretStore> secretStore)
        : saveSystem_(std::move(saveSystem)), secrets_(std::move(secretStore))
    {
    }

    QString GetDeviceIdentifier() override;
    /// Tries again where the disk had no room for it.
    void KeepIdentifier();

private:
    void ReadOrCreate();

    std::shared_ptr<Domain::PersistentData::ISaveSystem> saveSystem_;
    std::shared_ptr<Domain::PersistentData::ISecretStore> secrets_;
    QString identifier_;
    bool isUnkept_ = false;
};

}  // namespace Norvane::Application::DeviceInfoService
