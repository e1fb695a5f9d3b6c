#include "screens/notifications/RegisterTypes.h"

#include "screens/notifications/DuelTopBarNotification.h"
#include "screens/notifications/InboxView.h"
#include "screens/notifications/LeadingTopBarNotification.h"
#include "screens/notifications/SocialTopBarNotifications.h"
#include "screens/notifications/TooltipNotification.h"
#include "screens/notifications/TooltipNotificationManager.h"

#include <QQmlEngine>

namespace Norvane::UI::Notifications {

void RegisterTypes()
{
    constexpr const char* module = "Norvane";
    qmlRegisterType<CashbackReadyTopBarNotification>(module, 1, 0, "CashbackReadyTopBarNotification");
    qmlRegisterType<DuelTopBarNotification>(module, 1, 0, "DuelTopBarNotification");
    qmlRegisterType<EndingSoonTopBarNotification>(module, 1, 0, "EndingSoonTopBarNotification");
    qmlRegisterType<FriendRequestSentTopBarNotification>(module, 1, 0, "FriendRequestSentTopBarNotification");
    qmlRegisterType<InboxView>(module, 1, 0, "InboxView");
    qmlRegisterType<LikeReceivedTopBarNotification>(module, 1, 0, "LikeReceivedTopBarNotification");
    qmlRegisterType<TooltipNotification>(module, 1, 0, "TooltipNotification");
    qmlRegisterType<TooltipNotificationManager>(module, 1, 0, "TooltipNotificationManager");
    qmlRegisterType<TopBarNotification>(module, 1, 0, "TopBarNotification");
}

}  // namespace Norvane::UI::Notifications
