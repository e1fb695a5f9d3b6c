/*
 * Shows the offer while push notifications are not allowed, and asks for them on a tap.
 */
#include "screens/bonuses/NotifyMeView.h"

#include "base/injection/Scope.h"
#include "screens/bonuses/RemindersOffer.h"

namespace Norvane::UI::Bonuses {

void NotifyMeView::Construct(Base::Scope& scope)
{
    permissions_ = scope.Resolve<Domain::Permissions::PermissionService>();
    reminders_ = scope.Resolve<RemindersOffer>();
    Own(Base::Merge<bool>(
            {permissions_->GetPushNotificationState(), permissions_->PermissionResult.SkipLatestValueOnSubscribe()})
            .SafeSubscribe([this](bool isAllowed) { SetIsNeeded(!isAllowed); }));
}

Base::Task<> NotifyMeView::Enable()
{
    if (isAsking())
        co_return;
    // Set before the first wait, so that another tap returns early; the Finally clears it however
    // the request ends.
    SetIsAsking(true);
    const Base::Finally end(*this, [this] { SetIsAsking(false); });
    co_await OrToast(reminders_->Enable());
}

}  // namespace Norvane::UI::Bonuses

#include "moc_NotifyMeView.cpp"
