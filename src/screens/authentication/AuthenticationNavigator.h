/*
 * Lets the domain's sign-in code change pages through an interface, without depending on the UI.
 * Its one piece of state is the shared navigation service, for which a forward declaration is
 * enough here, as a shared_ptr member needs no complete type.
 */
#pragma once

#include "domain/authentication/IAuthenticationNavigator.h"

namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Authentication {

class AuthenticationNavigator : public Domain::Authentication::IAuthenticationNavigator {
public:
    explicit AuthenticationNavigator(std::shared_ptr<Navigation::NavigationService> navigation)
        : navigation_(std::move(navigation))
    {
    }

    Base::Task<> GoToMain() override;
    Base::Task<> GoToLogin(bool hasFailed) override;
    Base::Task<> GoToEmailLogin() override;
    Base::Task<> GoToEmailRegistration() override;
    Base::Task<> GoToEmailPasswordReset() override;
    Base::Task<> GoToEmailNewPassword(QString token) override;

private:
    std::shared_ptr<Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::UI::Authentication
