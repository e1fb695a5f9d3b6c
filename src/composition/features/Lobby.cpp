// What stands round the tabs of the lobby.

#include "composition/Feature.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/lobby/MetagameNavigator.h"
#include "screens/lobby/MetagameRepository.h"
#include "screens/lobby/RegisterTypes.h"
#include "ui/core/Theme.h"

namespace Norvane::Composition {

namespace Places = UI::Lobby::Places;

// The border's second and fourth values leave room for the lobby's head and foot; the other two
// are zero. The theme is read once, while this object is built, so a later change of those heights
// wouldn't reach the route.
const RegisteredFeature lobby({
    .types = UI::Lobby::RegisterTypes,
    .player =
        [](Base::Scope& scope) { scope.BindTo<Domain::Main::IMetagameNavigator, UI::Lobby::MetagameNavigator>(); },
    .scene = [](Base::Scope& scope) { scope.Bind<UI::Lobby::MetagameRepository>(); },
    .routes = {{.path = Places::metagame.Path(),
                .view = QStringLiteral("Metagame"),
                .border = {0, UI::Theme::lobbyHead(), 0, UI::Theme::lobbyFoot()}}},
});

}  // namespace Norvane::Composition
