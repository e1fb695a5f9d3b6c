/*
 * Signs in with this device's guest account, and registers one if there is none yet.
 */
#include "domain/authentication/login/DeviceLoginUseCase.h"

namespace Norvane::Domain::Authentication::Login {

Base::Task<> DeviceLoginUseCase::Execute(DeviceLoginCommand)
{
    if (const bool isKnown = co_await EnterIfKnown(); !isKnown)
        co_await RegisterAndEnter();
}

Base::Task<QString> DeviceLoginUseCase::Login(GameEntry::Origin origin)
{
    // The order here is affiliate, referral, language, while Register puts the language before the
    // other two. All fields are strings, so a mix-up would still compile.
    const IDeviceAuthenticationRepository::LoginRequest request{device_->GetDeviceIdentifier(), origin.affiliateId,
                                                                origin.referralId, origin.lang};
    const auto response = co_await accounts_->Login(request);
    co_return response.token;
}

Base::Task<> DeviceLoginUseCase::Register(GameEntry::Origin origin)
{
    // Takes the identifier from the same source as Login, so that a later Login names the account
    // made here.
    const IDeviceAuthenticationRepository::RegistrationRequest request{device_->GetDeviceIdentifier(), origin.lang,
                                                                       origin.affiliateId, origin.referralId};
    co_await accounts_->Register(request);
}

}  // namespace Norvane::Domain::Authentication::Login
