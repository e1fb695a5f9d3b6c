/*
 * Checks the password fields in turn, sends the change and leaves the view when it is done.
 * Construct and Start first run those of the base form, then add the services and the rules for
 * the current and the repeated password. Send stops at the first check that fails, so nothing is
 * sent until all have passed.
 */
#include "screens/settings/ChangePasswordView.h"

#include "base/injection/Scope.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::UI::Settings {

using namespace Domain::Services::NotificationService;

void ChangePasswordView::Construct(Base::Scope& scope)
{
    EmailFormView::Construct(scope);
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    notifications_ = scope.Resolve<INotificationService>();
}

void ChangePasswordView::Start()
{
    EmailFormView::Start();
    Judge(*currentPasswordInput(), PasswordRule());
    Judge(*confirmPasswordInput(), PasswordRule());
}

Base::Task<> ChangePasswordView::Send()
{
    if (const bool isFine = co_await Passes(currentPasswordInput(), Verdict::PasswordLength); !isFine)
        co_return;
    if (const bool isFine = co_await Passes(passwordInput(), Verdict::PasswordLength); !isFine)
        co_return;
    co_await confirmPasswordInput()->GetData();  // else a check that is still to come would take the verdict away
    if (!ArePasswordsEqual())
        co_return;
    confirmPasswordInput()->HideMessage();
    // The refusal code notValid is shown as the verdict OldPassword; FieldOfRefusals names the
    // current password's field as the place for it.
    const Refusals refusals{{QStringLiteral("notValid"), Verdict::OldPassword}};
    const Base::Task<> change =
        user_->ChangePassword(currentPasswordInput()->text(), passwordInput()->text(), confirmPasswordInput()->text());
    // Any other outcome leaves the view open, so the player can try again.
    if (const Outcome outcome = co_await Await(change, refusals); outcome != Outcome::Done)
        co_return;
    notifications_->ShowToast(ToastType::ChangedPasswordSuccessFully, ToastClass::Confirmation);
    Exit();
}

}  // namespace Norvane::UI::Settings

#include "moc_ChangePasswordView.cpp"
