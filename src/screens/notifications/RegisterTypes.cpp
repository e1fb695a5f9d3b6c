/*
 * Enters the banners, the tooltip bubble, its manager and the inbox view in the UI's type
 * registry. A class stands here twice, as template argument and as text. The compiler checks only
 * the first, so after a rename the old name stays registered until the string is changed as well,
 * and a new type needs a line of its own.
 */
#include "screens/notifications/RegisterTypes.h"

#include "screens/notifications/DuelTopBarNotification.h"
#include "screens/notifications/InboxView.h"
#include "screens/notifications/LeadingTopBarNotification.h"
#include "screens/notifications/SocialTopBarNotifications.h"
#include "screens/notifications/TooltipNotification.h"
#include "screens/notifications/TooltipNotificationManager.h"
#include "ui/core/RegisterType.h"

namespace Norvane::UI::Notifications {

void RegisterTypes()
{
    RegisterType<CashbackReadyTopBarNotification>("CashbackReadyTopBarNotification");
    RegisterType<DuelTopBarNotification>("DuelTopBarNotification");
    RegisterType<EndingSoonTopBarNotification>("EndingSoonTopBarNotification");
    RegisterType<FriendRequestSentTopBarNotification>("FriendRequestSentTopBarNotification");
    RegisterType<InboxView>("InboxView");
    RegisterType<LikeReceivedTopBarNotification>("LikeReceivedTopBarNotification");
    RegisterType<TooltipNotification>("TooltipNotification");
    RegisterType<TooltipNotificationManager>("TooltipNotificationManager");
    RegisterType<TopBarNotification>("TopBarNotification");
}

}  // namespace Norvane::UI::Notifications
