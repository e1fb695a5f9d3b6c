/*
 * Listens for screens that could not be opened and picks the response by the kind of route and by
 * whether a way home is already under way.
 */
#include "ui/popups/FailedScreens.h"

namespace Norvane::UI::Popups {

using namespace Domain::Services::NotificationService;

FailedScreens::FailedScreens(std::shared_ptr<Navigation::NavigationService> navigation,
                             std::shared_ptr<INotificationService> notificationService,
                             std::shared_ptr<WaysOut> waysOut)
    : notifications_(std::move(notificationService)), waysOut_(std::move(waysOut))
{
    Own(navigation->OnOpeningFailed().SafeSubscribe(
        [this](const Navigation::ViewControllerPtr& controller) { OnFailed(*controller); }));
}

void FailedScreens::OnFailed(const Navigation::ViewController& controller)
{
    if (controller.GetRoute().isModal)
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
    else if (isGoingHome_)
        notifications_->ShowFatal();
    else
        GoHome().Forget();
}

Base::Task<> FailedScreens::GoHome()
{
    // Set before the wait, so a screen that fails during it, such as home itself, reaches
    // ShowFatal instead of starting another trip home.
    isGoingHome_ = true;
    const Base::Finally end(*this, [this] { isGoingHome_ = false; });
    co_await waysOut_->GoHome();
}

}  // namespace Norvane::UI::Popups
