#include "screens/authentication/EmailNewPasswordView.h"

#include "base/injection/Scope.h"
#include "domain/authentication/IAuthenticationNavigator.h"
#include "domain/authentication/login/EmailNewPasswordUseCase.h"
#include "screens/authentication/AuthenticationPlaces.h"

namespace Norvane::UI::Authentication {

using namespace Domain::Authentication::Login;

void EmailNewPasswordView::Construct(Base::Scope& scope)
{
    EmailFormView::Construct(scope);
    navigator_ = scope.Resolve<Domain::Authentication::IAuthenticationNavigator>();
    change_ = scope.Resolve<EmailNewPasswordUseCase>();
}

void EmailNewPasswordView::OnPayload(const std::any& payload)
{
    resetToken_ = std::any_cast<const NewPasswordPayload&>(payload).token;
}

void EmailNewPasswordView::Start()
{
    EmailFormView::Start();
    Judge(*confirmPasswordInput(), PasswordRule());
}

Base::Task<> EmailNewPasswordView::Send()
{
    if (const bool isFine = co_await Passes(passwordInput(), Verdict::PasswordLength); !isFine)
        co_return;
    if (const bool isFine = co_await Passes(confirmPasswordInput(), Verdict::PasswordLength); !isFine)
        co_return;
    if (!ArePasswordsEqual())
        co_return;
    const EmailNewPasswordCommand command{resetToken_, passwordInput()->text()};
    co_await Await(change_->Execute(command), {});
    co_await navigator_->GoToLogin(false);  // what has gone wrong has been told
}

}  // namespace Norvane::UI::Authentication

#include "moc_EmailNewPasswordView.cpp"
