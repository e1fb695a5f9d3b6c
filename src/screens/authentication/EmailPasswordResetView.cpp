#include "screens/authentication/EmailPasswordResetView.h"

#include "base/injection/Scope.h"
#include "domain/authentication/login/EmailPasswordResetUseCase.h"

namespace Norvane::UI::Authentication {

using namespace Domain::Authentication::Login;

void EmailPasswordResetView::Construct(Base::Scope& scope)
{
    EmailFormView::Construct(scope);
    reset_ = scope.Resolve<EmailPasswordResetUseCase>();
}

Base::Task<> EmailPasswordResetView::Send()
{
    static const Refusals refusals{{QStringLiteral("notFound"), Verdict::EmailNotValid}};
    if (const bool isFine = co_await Passes(emailInput(), Verdict::EmailNotValid); !isFine)
        co_return;
    const EmailPasswordResetCommand command{emailInput()->text()};
    co_await Await(reset_->Execute(command), refusals);
}

}  // namespace Norvane::UI::Authentication

#include "moc_EmailPasswordResetView.cpp"
