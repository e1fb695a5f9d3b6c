#include "composition/Feature.h"
#include "screens/lobby/MetagameNavigator.h"
#include "screens/lobby/MetagameRepository.h"

namespace Norvane::Composition {

const RegisteredFeature lobby({
    .player =
        [](Base::Scope& scope) { scope.BindTo<Domain::Main::IMetagameNavigator, UI::Lobby::MetagameNavigator>(); },
    .scene = [](Base::Scope& scope) { scope.Bind<UI::Lobby::MetagameRepository>(); },
});

}  // namespace Norvane::Composition
