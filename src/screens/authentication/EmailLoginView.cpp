#include "screens/authentication/EmailLoginView.h"

#include "base/injection/Scope.h"
#include "domain/authentication/IAuthenticationNavigator.h"
#include "domain/authentication/login/EmailLoginUseCase.h"

namespace Norvane::UI::Authentication {

using namespace Domain::Authentication::Login;

void EmailLoginView::Construct(Base::Scope& scope)
{
    EmailFormView::Construct(scope);
    navigator_ = scope.Resolve<Domain::Authentication::IAuthenticationNavigator>();
    login_ = scope.Resolve<EmailLoginUseCase>();
}

void EmailLoginView::GoToPasswordReset() { navigator_->GoToEmailPasswordReset().Forget(); }
void EmailLoginView::GoToEmailRegistration() { navigator_->GoToEmailRegistration().Forget(); }

Base::Task<> EmailLoginView::Send()
{
    static const Refusals refusals{{QStringLiteral("notValid"), Verdict::LoginInvalid},
                                   {QStringLiteral("notFound"), Verdict::LoginNotFound},
                                   {QStringLiteral("banned"), Verdict::LoginBanned},
                                   {QStringLiteral("deactivatedAccount"), Verdict::LoginDeactivated},
                                   {QStringLiteral("expiredOrWrongToken"), Verdict::LoginExpiredOrWrongToken}};
    if (const bool isFine = co_await Passes(emailInput(), Verdict::EmailNotValid); !isFine)
        co_return;
    if (const Verdict verdict = co_await passwordInput()->GetData(); verdict != Verdict::Success) {
        ShowError(*emailInput(), passwordInput()->text().isEmpty() ? Verdict::LoginInvalid : Verdict::WrongPassword);
        co_return;
    }
    const EmailLoginCommand command{emailInput()->text(), passwordInput()->text()};
    co_await Await(login_->Execute(command), refusals);
}

}  // namespace Norvane::UI::Authentication

#include "moc_EmailLoginView.cpp"
