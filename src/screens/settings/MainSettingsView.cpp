/*
 * Backs the settings page: it shows the player's id and whether he has a password, leads to other
 * pages, and runs the deletion of the account. Construct takes the services from the scope, and
 * the other methods use them without a check, so it must run first. Deletion goes in two steps: a
 * confirmation popup, whose accept callback then starts the task that shows the loader and runs
 * the use case.
 */
#include "screens/settings/MainSettingsView.h"

#include "base/injection/Scope.h"
#include "domain/authentication/LoginProviders.h"
#include "domain/authentication/logout/DeleteAccountUseCase.h"
#include "domain/services/notification/GoesWith.h"
#include "screens/settings/MainSettingsNavigator.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

#include <QClipboard>
#include <QGuiApplication>

#include <algorithm>

namespace Norvane::UI::Settings {

using namespace Domain::Services::NotificationService;

void MainSettingsView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    notifications_ = scope.Resolve<INotificationService>();
    deleteAccount_ = scope.Resolve<Domain::Authentication::Logout::DeleteAccountUseCase>();
    navigator_ = scope.Resolve<MainSettingsNavigator>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    loader_ = scope.Resolve<Widgets::GlobalLoaderService>();
}

Base::Observable<QString> MainSettingsView::UserId() const
{
    return user_->Profile().Select([](const Domain::Profile::ProfileModel& me) { return me.id; });
}

// True when the sign-in ways include the email provider; an empty list gives false. The value
// follows what Authentications emits.
Base::Observable<bool> MainSettingsView::HasPassword() const
{
    return user_->Authentications().Select([](const std::vector<QString>& ways) {
        return std::find(ways.begin(), ways.end(), Domain::Authentication::Provider::email) != ways.end();
    });
}

void MainSettingsView::GoBack() { navigation_->GoBack().Forget(); }
void MainSettingsView::NavigateToChangePasswordView() { navigator_->GoToChangePassword().Forget(); }
void MainSettingsView::NavigateToBlockListView() { navigator_->GoToBlockList().Forget(); }

void MainSettingsView::CopyUserId()
{
    QGuiApplication::clipboard()->setText(userId());
    notifications_->ShowToast(ToastType::UserIdCopied, ToastClass::Info);
}

void MainSettingsView::DeleteAccount()
{
    // The popup keeps this callback, so it carries a life token that is tested before a member is
    // touched; if the view has gone, it answers with a finished task and nothing is deleted.
    const auto accept = [this, life = GetLife()] {
        return life.expired() ? Base::CompletedTask() : ConfirmDeleteAccount();
    };
    GoesWith(*this,
             notifications_->ShowConfirmation(
                 {ConfirmationType::DeleteAccount, accept, {}, PopupButtonTypes::Red, PopupButtonTypes::Yellow}));
}

Base::Task<> MainSettingsView::ConfirmDeleteAccount()
{
    // A local of the coroutine, so the loader is held through the await and let go when the task
    // ends, also after a failure.
    const Base::Hold wait(*this, loader_->Show());
    co_await OrToast(deleteAccount_->Execute({}));
}

}  // namespace Norvane::UI::Settings

#include "moc_MainSettingsView.cpp"
