/*
 * Declares the guest sign-in, which asks the player for nothing: the device's identifier stands in
 * for credentials in both the log-in and the registration step.
 */
#pragma once

#include "domain/authentication/IDeviceAuthenticationRepository.h"
#include "domain/authentication/login/RegisteringLogin.h"
#include "domain/core/IUseCase.h"
#include "domain/deviceinfoservice/IDeviceInfoService.h"

namespace Norvane::Domain::Authentication::Login {

// Empty, because the identifier is read from the device service when a request is built.
struct DeviceLoginCommand {};

/// The guest account of this device.
class DeviceLoginUseCase : public RegisteringLogin, public Core::IUseCase<DeviceLoginCommand> {
public:
    DeviceLoginUseCase(std::shared_ptr<IDeviceAuthenticationRepository> accounts,
                       std::shared_ptr<DeviceInfoService::IDeviceInfoService> device, std::shared_ptr<GameEntry> entry)
        : RegisteringLogin(std::move(entry)), accounts_(std::move(accounts)), device_(std::move(device))
    {
    }

    Base::Task<> Execute(DeviceLoginCommand command) override;

private:
    // Both steps need the origin, as the device's log-in request carries language, affiliate and
    // referral too.
    Base::Task<QString> Login(GameEntry::Origin origin) override;
    Base::Task<> Register(GameEntry::Origin origin) override;

    std::shared_ptr<IDeviceAuthenticationRepository> accounts_;
    std::shared_ptr<DeviceInfoService::IDeviceInfoService> device_;
};

}  // namespace Norvane::Domain::Authentication::Login
