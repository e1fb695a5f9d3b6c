#include "screens/authentication/EmailNewPasswordView.h"

#include "base/injection/Scope.h"
#include "domain/authentication/IAuthenticationNavigator.h"
#include "domain/authentication/login/EmailNewPasswordUseCase.h"
#include "screens/authentication/AuthenticationPlaces.h"

namespace Norvane::UI::Authentication {

using namespace Domain::Authentication::Login;

namespace {
constexpr Base::Milliseconds readingTime{3000};
}

void EmailNewPasswordView::Construct(Base::Scope& scope)
{
    EmailFormView::Construct(scope);
    navigator_ = scope.Resolve<Domain::Authentication::IAuthenticationNavigator>();
    change_ = scope.Resolve<EmailNewPasswordUseCase>();
    clock_ = scope.Resolve<Base::Clock>();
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
    if (const Outcome outcome = co_await Await(change_->Execute(command), {}); outcome == Outcome::Unanswered)
        co_return;
    SetIsDone(true);
    co_await clock_->Delay(readingTime);  // the toast would end with everything else
    co_await navigator_->GoToAppStart();
}

}  // namespace Norvane::UI::Authentication

#include "moc_EmailNewPasswordView.cpp"
