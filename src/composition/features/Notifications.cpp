// How the player is called: his inbox, banners, the lobby's bubbles, and the notifications of his device.

#include "application/notifications/NotificationsRepository.h"
#include "application/notifications/PushNotificationRepository.h"
#include "application/notifications/PushNotificationService.h"
#include "application/notifications/TooltipNotificationService.h"
#include "composition/Feature.h"
#include "domain/notifications/DeviceRegistration.h"
#include "domain/notifications/FriendRequestAnswers.h"
#include "domain/notifications/SignedOutSilence.h"
#include "domain/permissions/PermissionService.h"
#include "domain/persistentdata/DuelPersistentRepository.h"
#include "domain/persistentdata/NotificationsPersistentRepository.h"
#include "domain/persistentdata/ScheduledNotificationsPersistentRepository.h"
#include "domain/persistentdata/TooltipNotificationsPersistentRepository.h"
#include "infrastructure/notifications/DesktopNotifications.h"
#include "infrastructure/notifications/LocalMessaging.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/notifications/DuelAcceptance.h"
#include "screens/notifications/RegisterTypes.h"
#include "screens/notifications/TappedNotifications.h"
#include "screens/notifications/TopBarNotificationService.h"

namespace Norvane::Composition {

using namespace Domain::Notifications;
using namespace Domain::PersistentData;

// The bindings are split over three stages. What concerns the device comes at the application
// stage, what belongs to the player's own inbox and push service at the player stage, and what
// reacts on the screen at the scene stage. Keep a service at the stage where the things it needs
// can already be resolved.
const RegisteredFeature notifications({
    .types = UI::Notifications::RegisterTypes,
    .application =
        [](Base::Scope& scope) {
            scope.Bind<ScheduledNotificationsPersistentRepository>();
            // One binding answers for both interfaces, so showing a notification and asking for
            // the permission to show it lead to the same class.
            scope.Bind<Infrastructure::Notifications::DesktopNotifications>()
                .As<IDeviceNotifications, Domain::Permissions::INotificationPermission>();
            scope.Bind<Domain::Permissions::PermissionService>();
            // Whoever asks for the cloud messaging interface is given LocalMessaging. The choice
            // is made here, so callers need no change if another implementation takes its place.
            scope.BindTo<ICloudMessagingRepository, Infrastructure::Notifications::LocalMessaging>();
            scope.BindTo<IPushNotificationRepository, Application::Notifications::PushNotificationRepository>();
        },
    .player =
        [](Base::Scope& scope) {
            scope.Bind<TooltipNotificationsPersistentRepository>();
            scope.BindTo<INotificationsRepository, Application::Notifications::NotificationsRepository>();
            scope.BindTo<ITooltipNotificationService, Application::Notifications::TooltipNotificationService>();
            scope.BindTo<IPushNotificationService, Application::Notifications::PushNotificationService>();
            scope.Bind<PushNotificationFactory>();
            scope.Bind<DeviceRegistration>();
            // Marked AtStart, unlike the bindings around it, so it does not depend on some other
            // service or view asking for it first.
            scope.Bind<SignedOutSilence>().AtStart();
            scope.Bind<FriendRequestAnswers>();
        },
    .scene =
        [](Base::Scope& scope) {
            // These two repositories are bound for the scene, while the one for scheduled
            // notifications above belongs to the application and the one for tooltips to the
            // player. Moving one changes how long it is shared.
            scope.Bind<DuelPersistentRepository>();
            scope.Bind<NotificationsPersistentRepository>();
            scope.Bind<EndingSoon>();
            scope.Bind<UI::Notifications::DuelAcceptance>();
            scope.Bind<UI::Notifications::TopBarNotificationService>()
                .As<Domain::Services::NotificationService::ITopBarNotificationService>();
            // AtStart again: a tap has to find its listener in place, and no other binding here
            // names this class.
            scope.Bind<UI::Notifications::TappedNotifications>().AtStart();
        },
    .routes = {{.path = UI::Lobby::Places::inbox.Path(), .view = QStringLiteral("Inbox"), .openFromOutside = true}},
});

}  // namespace Norvane::Composition
