/*
 * Turns each step of signing in into one GoTo call with a fixed place. The login page also gets
 * the failure flag and the new password page the token, as payloads. The task of the navigation is
 * handed straight back, so the caller decides whether to wait for it.
 */
#include "screens/authentication/AuthenticationNavigator.h"

#include "screens/authentication/AuthenticationPlaces.h"
#include "screens/lobby/LobbyPlaces.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Authentication {

Base::Task<> AuthenticationNavigator::GoToMain() { return navigation_->GoTo(Lobby::Places::main); }
Base::Task<> AuthenticationNavigator::GoToLogin(bool hasFailed)
{
    return navigation_->GoTo(Places::login, {hasFailed});
}
Base::Task<> AuthenticationNavigator::GoToEmailLogin() { return navigation_->GoTo(Places::emailLogin); }
Base::Task<> AuthenticationNavigator::GoToEmailRegistration() { return navigation_->GoTo(Places::emailRegistration); }
Base::Task<> AuthenticationNavigator::GoToEmailPasswordReset() { return navigation_->GoTo(Places::emailPasswordReset); }
Base::Task<> AuthenticationNavigator::GoToEmailNewPassword(QString token)
{
    return navigation_->GoTo(Places::emailNewPassword, {std::move(token)});
}

}  // namespace Norvane::UI::Authentication
