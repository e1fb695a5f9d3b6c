#include "screens/authentication/EmailRegistrationView.h"

#include "base/injection/Scope.h"
#include "domain/authentication/login/EmailRegistrationUseCase.h"

namespace Norvane::UI::Authentication {

using namespace Domain::Authentication::Login;

void EmailRegistrationView::Construct(Base::Scope& scope)
{
    EmailFormView::Construct(scope);
    register_ = scope.Resolve<EmailRegistrationUseCase>();
}

void EmailRegistrationView::Start()
{
    EmailFormView::Start();
    confirmPasswordInput()->AddValidator(PasswordRule(), Widgets::ValidationType::OnDebounce);
    Own(confirmPasswordInput()->OnValidation().SafeSubscribe([this] { ArePasswordsEqual(); }));
}

Base::Task<> EmailRegistrationView::Send()
{
    static const Refusals refusals{{QStringLiteral("notValid"), Verdict::EmailTaken}};
    if (const bool isFine = co_await Passes(emailInput(), Verdict::EmailNotValid); !isFine)
        co_return;
    if (const bool isFine = co_await Passes(passwordInput(), Verdict::PasswordLength); !isFine)
        co_return;
    co_await confirmPasswordInput()->GetData();  // else a check that is still to come would take the verdict away
    if (!ArePasswordsEqual())
        co_return;
    confirmPasswordInput()->HideMessage();
    const QString email = emailInput()->text();
    const EmailRegistrationCommand command{email, passwordInput()->text(), email == unansweredEmail_};
    const Outcome outcome = co_await Await(register_->Execute(command), refusals);
    unansweredEmail_ = outcome == Outcome::Unanswered ? email : QString();
}

}  // namespace Norvane::UI::Authentication

#include "moc_EmailRegistrationView.cpp"
