/*
 * Connects the global chat: screen types, player bindings and the route that shows it. Repository
 * and service are two separate bindings, each resolved by its interface.
 */
#include "application/chat/GlobalChatRepository.h"
#include "application/chat/GlobalChatService.h"
#include "composition/Feature.h"
#include "domain/persistentdata/ChatsPersistentRepository.h"
#include "screens/chat/RegisterGlobalChatTypes.h"
#include "screens/lobby/LobbyPlaces.h"

namespace Norvane::Composition {

// The route sets neither a way back nor openFromOutside, unlike those of challenges and
// leaderboards.
const RegisteredFeature globalChats({
    .types = UI::Chat::RegisterGlobalChatTypes,
    .player =
        [](Base::Scope& scope) {
            scope.Bind<Domain::PersistentData::ChatsPersistentRepository>();
            scope.BindTo<Domain::Chat::IGlobalChatRepository, Application::Chat::GlobalChatRepository>();
            scope.BindTo<Domain::Chat::IGlobalChatService, Application::Chat::GlobalChatService>();
        },
    .routes = {{.path = UI::Lobby::Places::globalChat.Path(), .view = QStringLiteral("GlobalChat")}},
});

}  // namespace Norvane::Composition
