/*
 * Provides private chats to the signed-in player: a repository and a service behind domain
 * interfaces, and the routes to their two views. The list of chats is marked openFromOutside, a
 * single chat is not, so it is the list that links from outside may reach.
 */
#include "application/chat/PrivateChatRepository.h"
#include "application/chat/PrivateChatService.h"
#include "composition/Feature.h"
#include "screens/chat/RegisterPrivateChatTypes.h"
#include "screens/lobby/LobbyPlaces.h"

namespace Norvane::Composition {

const RegisteredFeature privateChats({
    .types = UI::Chat::RegisterPrivateChatTypes,
    .player =
        [](Base::Scope& scope) {
            scope.BindTo<Domain::Chat::IPrivateChatRepository, Application::Chat::PrivateChatRepository>();
            scope.BindTo<Domain::Chat::IPrivateChatService, Application::Chat::PrivateChatService>();
        },
    .routes = {{.path = UI::Lobby::Places::chats.Path(), .view = QStringLiteral("Chats"), .openFromOutside = true},
               {.path = UI::Lobby::Places::privateChat.Path(), .view = QStringLiteral("PrivateChat")}},
});

}  // namespace Norvane::Composition
