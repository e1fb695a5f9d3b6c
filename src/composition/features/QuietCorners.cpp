// What the lobby asks of parts of the game that are not there yet.

#include "application/bonuses/BonusesRepository.h"
#include "application/bonuses/NoBonuses.h"
#include "application/chat/NoChat.h"
#include "application/notifications/NoNotifications.h"
#include "composition/Feature.h"

namespace Norvane::Composition {

using namespace Domain;

const RegisteredFeature quietCorners({
    .application =
        [](Base::Scope& scope) {
            scope.Bind<Application::Notifications::NoPush>()
                .As<Notifications::IPushNotificationService, Notifications::ICloudMessagingRepository,
                    Notifications::IPushNotificationRepository>();
        },
    .player =
        [](Base::Scope& scope) {
            scope.BindTo<Bonuses::IBonusesRepository, Application::Bonuses::BonusesRepository>();
            scope.Bind<Application::Bonuses::NoBonuses>()
                .As<Bonuses::IAdminBonusRepository, Bonuses::ICashbackRepository, Bonuses::IRegAdventBonusRepository,
                    Bonuses::IStampCardRepository>();
            scope.Bind<Application::Chat::NoChat>().As<Chat::IGlobalChatService, Chat::IPrivateChatService>();
            scope.Bind<Application::Notifications::NoNotifications>()
                .As<Notifications::INotificationsRepository, Notifications::ITooltipNotificationService>();
        },
});

}  // namespace Norvane::Composition
