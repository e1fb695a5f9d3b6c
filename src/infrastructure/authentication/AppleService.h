/*
 * Declares the Apple side of signing in, on top of an SDK interface and a session service that are
 * both held as shared pointers. Whether it is available is asked of the SDK at each call, and the
 * credentials come as a task.
 */
#pragma once

#include "domain/authentication/IAppleAuthenticationService.h"
#include "infrastructure/authentication/IAppleSignInSdk.h"

namespace Norvane::Domain::Authentication::Sessions {
class ISessionService;
}

namespace Norvane::Infrastructure::Authentication {

class AppleService : public Domain::Authentication::IAppleAuthenticationService, public Base::Owner {
public:
    AppleService(std::shared_ptr<IAppleSignInSdk> sdk,
                 std::shared_ptr<Domain::Authentication::Sessions::ISessionService> sessions);

    // Dereferences the SDK without a check, so sdk_ must not be null by the time anyone asks.
    bool IsAvailable() const override { return sdk_->IsThere(); }
    Base::Task<AppleIdCredential> GetAppleCredentials() override;

private:
    /// Quickly where Apple knows the player who is signed in.
    Base::Task<std::optional<AppleCredential>> LogIn();
    Base::Task<bool> IsKnown(QString userId);

    std::shared_ptr<IAppleSignInSdk> sdk_;
    std::shared_ptr<Domain::Authentication::Sessions::ISessionService> sessions_;
};

}  // namespace Norvane::Infrastructure::Authentication
