#include "screens/bonuses/NotifyMeView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "screens/bonuses/RemindersOffer.h"

namespace Norvane::UI::Bonuses {

using namespace Domain::Services::NotificationService;

void NotifyMeView::Construct(Base::Scope& scope)
{
    permissions_ = scope.Resolve<Domain::Permissions::PermissionService>();
    notifications_ = scope.Resolve<INotificationService>();
    reminders_ = scope.Resolve<RemindersOffer>();
    Own(Base::Merge<bool>(
            {permissions_->GetPushNotificationState(), permissions_->PermissionResult.SkipLatestValueOnSubscribe()})
            .SafeSubscribe([this](bool isAllowed) { SetIsNeeded(!isAllowed); }));
}

Base::Task<> NotifyMeView::Enable()
{
    if (isAsking())
        co_return;
    SetIsAsking(true);
    const Base::Finally end(*this, [this] { SetIsAsking(false); });
    try {
        const auto answer = reminders_->Enable();
        co_await answer;
    } catch (const Base::Exception& error) {
        Base::Log::Exception(error);
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
    }
}

}  // namespace Norvane::UI::Bonuses

#include "moc_NotifyMeView.cpp"
