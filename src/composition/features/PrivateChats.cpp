#include "application/chat/PrivateChatRepository.h"
#include "application/chat/PrivateChatService.h"
#include "composition/Feature.h"

namespace Norvane::Composition {

const RegisteredFeature privateChats({
    .player =
        [](Base::Scope& scope) {
            scope.BindTo<Domain::Chat::IPrivateChatRepository, Application::Chat::PrivateChatRepository>();
            scope.BindTo<Domain::Chat::IPrivateChatService, Application::Chat::PrivateChatService>();
        },
});

}  // namespace Norvane::Composition
