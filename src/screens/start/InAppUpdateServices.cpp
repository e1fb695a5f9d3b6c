/*
 * Updates the game in two ways. The immediate one hands the player to the store and falls back on
 * the store's page. The flexible one runs beside the game: UpdateBeside downloads unless that is
 * already done, then AskToInstall waits for a suitable screen. An ApplicationException is logged
 * in both and does not reach the caller.
 */
#include "screens/start/InAppUpdateServices.h"

#include "base/log/Log.h"
#include "domain/services/IAppStore.h"
#include "domain/services/IUrlService.h"
#include "domain/services/notification/INotificationService.h"
#include "ui/navigation/InGameScreens.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Start {

using namespace Domain::Services::NotificationService;
using Domain::Services::AppUpdateInfo;
using Domain::Services::InstallStatus;

InAppUpdateServices::InAppUpdateServices(std::shared_ptr<Domain::Services::IAppStore> store,
                                         std::shared_ptr<Domain::Services::IUrlService> urls,
                                         std::shared_ptr<INotificationService> notifications,
                                         std::shared_ptr<Navigation::NavigationService> navigation, bool isProduction)
    : store_(std::move(store)),
      urls_(std::move(urls)),
      notifications_(std::move(notifications)),
      navigation_(std::move(navigation)),
      isProduction_(isProduction)
{
}

Base::Task<> InAppUpdateServices::CheckForImmediateUpdate()
{
    try {
        const AppUpdateInfo info = co_await store_->GetUpdateInfo();
        if (info.isAvailable) {
            // True asks for the immediate kind; Download passes false for the flexible one.
            const InstallStatus status = co_await store_->StartUpdate(true);
            // Canceled returns here too, so a player who backs out is not sent to the store's page
            // but back to the caller, whose loop asks again.
            if (status != InstallStatus::Failed)
                co_return;
        }
    } catch (const Base::ApplicationException& error) {
        Base::Log::Info(error.Message());
    }
    // Reached when there is no update, when it has failed, or when the store threw. Android opens
    // such an address in its store app.
    urls_->OpenUrl(QStringLiteral("market://details?id=com.norvane.domino"));
}

void InAppUpdateServices::CheckForFlexibleUpdate()
{
    if (isProduction_)
        UpdateBeside().Forget();
}

Base::Task<> InAppUpdateServices::UpdateBeside()
{
    try {
        const AppUpdateInfo info = co_await store_->GetUpdateInfo();
        if (!info.isAvailable)
            co_return;
        // An update already downloaded skips Download, and with it the toast, and goes straight to
        // the question.
        const bool isThere = info.status == InstallStatus::Downloaded || co_await Download();
        if (isThere)
            co_await AskToInstall();
    } catch (const Base::ApplicationException& error) {
        Base::Log::Info(error.Message());
    }
}

Base::Task<bool> InAppUpdateServices::Download()
{
    InstallStatus status = co_await store_->StartUpdate(false);
    const auto hasEnded = [](InstallStatus now) {
        return now == InstallStatus::Failed || now == InstallStatus::Canceled;
    };
    // Without a started download there is nothing to announce, so this comes before the toast.
    if (hasEnded(status))
        co_return false;
    notifications_->ShowToast(ToastType::InAppUpdateDownloading, ToastClass::Info);
    // Only a running download is waited for; if StartUpdate already answers Downloaded, the
    // comparison below settles it.
    if (status == InstallStatus::Downloading) {
        // Lets only Failed, Canceled and Downloaded through, so that progress in between does not
        // end the wait.
        const auto end = store_->Status().Where(
            [hasEnded](InstallStatus now) { return hasEnded(now) || now == InstallStatus::Downloaded; });
        status = co_await end.AsTask();
    }
    co_return status == InstallStatus::Downloaded;
}

Base::Task<> InAppUpdateServices::AskToInstall()
{
    // Passes over a missing screen, one without a view, and those in a game, where the question
    // would interrupt play.
    const auto isFree = navigation_->OnCurrentViewControllerChange().Where([](const auto& screen) {
        return screen && screen->GetView() && !Navigation::IsInGame(screen->ControllerName());
    });
    co_await isFree.AsTask();
    // The callback holds the store itself and not this object, so it stays valid however long the
    // popup is open.
    notifications_->ShowConfirmation(
        {ConfirmationType::InAppUpdateReady, [store = store_] { return store->CompleteUpdate(); }, {}});
}

}  // namespace Norvane::UI::Start
