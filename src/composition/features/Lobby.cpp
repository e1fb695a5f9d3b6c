#include "composition/Feature.h"
#include "screens/lobby/MetagameNavigator.h"

namespace Norvane::Composition {

const RegisteredFeature lobby({
    .player =
        [](Base::Scope& scope) { scope.BindTo<Domain::Main::IMetagameNavigator, UI::Lobby::MetagameNavigator>(); },
});

}  // namespace Norvane::Composition
