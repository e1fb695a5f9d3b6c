// What the lobby asks of parts of the game that are not there yet.

#include "application/notifications/NoNotifications.h"
#include "composition/Feature.h"
#include "domain/permissions/PermissionService.h"

namespace Norvane::Composition {

using namespace Domain;

const RegisteredFeature quietCorners({
    .application =
        [](Base::Scope& scope) {
            scope.Bind<Application::Notifications::NoPush>()
                .As<Notifications::IPushNotificationService, Notifications::ICloudMessagingRepository,
                    Notifications::IPushNotificationRepository, Permissions::INotificationPermission>();
            scope.Bind<Permissions::PermissionService>();
        },
    .player =
        [](Base::Scope& scope) {
            scope.Bind<Application::Notifications::NoNotifications>()
                .As<Notifications::INotificationsRepository, Notifications::ITooltipNotificationService>();
        },
});

}  // namespace Norvane::Composition
