// What the lobby asks of parts of the game that are not there yet.

#include "application/chat/NoChat.h"
#include "composition/Feature.h"

namespace Norvane::Composition {

using namespace Domain;

const RegisteredFeature quietCorners({
    .player =
        [](Base::Scope& scope) {
            scope.Bind<Application::Chat::NoChat>().As<Chat::IGlobalChatService, Chat::IPrivateChatService>();
        },
});

}  // namespace Norvane::Composition
