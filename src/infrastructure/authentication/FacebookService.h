/*
 * Declares the Facebook sign-in as a thin layer over an SDK interface, with a clock to judge
 * whether a token still holds. Initialize is private because both Init and LogIn may need it.
 */
#pragma once

#include "domain/authentication/IFacebookService.h"
#include "infrastructure/authentication/IFacebookSdk.h"

namespace Norvane::Base {
class Clock;
}

namespace Norvane::Infrastructure::Authentication {

class FacebookService : public Domain::Authentication::IFacebookService, public Base::Owner {
public:
    using FacebookUser = Domain::Authentication::FacebookUser;

    FacebookService(std::shared_ptr<IFacebookSdk> sdk, std::shared_ptr<Base::Clock> clock);

    bool IsAvailable() const override { return sdk_->IsThere(); }
    void Init() override;
    Base::Task<FacebookUser> GetFacebookUser() override;
    void LogOut() override;

private:
    Base::Task<> Initialize();
    /// Nothing for every way in which it can fail.
    Base::Task<std::optional<FacebookToken>> LogIn();

    std::shared_ptr<IFacebookSdk> sdk_;
    // Must tell device time in milliseconds, the unit of FacebookToken::expiresAt.
    std::shared_ptr<Base::Clock> clock_;
};

}  // namespace Norvane::Infrastructure::Authentication
