// What runs while a signed-in player is in the lobby or plays.

#include "composition/Feature.h"
#include "domain/bonuses/CashbackTimers.h"
#include "domain/main/HandleHomePayloadUseCase.h"
#include "domain/main/Introduction.h"
#include "domain/main/LiveUpdates.h"
#include "domain/main/MainUseCase.h"
#include "domain/main/RunningRoom.h"
#include "domain/notifications/Reminders.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "domain/persistentdata/RateUsPersistentRepository.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/main/ConnectionWatch.h"
#include "screens/main/MainView.h"
#include "ui/core/RegisterType.h"

namespace Norvane::Composition {

// All bindings here belong to the scene, none to the player or the application. Other features add
// their own scene bindings, and some rely on these.
const RegisteredFeature mainScene({
    .types = [] { UI::RegisterType<UI::Main::MainView>("MainView"); },
    .scene =
        [](Base::Scope& scope) {
            scope.Bind<Domain::PersistentData::OnboardingPersistentRepository>();
            scope.Bind<Domain::PersistentData::RateUsPersistentRepository>();
            // These three are marked AtStart, so they don't depend on a screen asking for them.
            // The bindings below carry no such mark.
            scope.Bind<UI::Main::ConnectionWatch>().AtStart();
            scope.Bind<Domain::Bonuses::CashbackTimers>().AtStart();
            scope.Bind<Domain::Notifications::Reminders>().AtStart();
            scope.Bind<Domain::Main::LiveUpdates>();
            scope.Bind<Domain::Main::Introduction>();
            scope.Bind<Domain::Main::RunningRoom>();
            scope.Bind<Domain::Main::MainUseCase>();
            // The home feature forwards its own after-match type to this use case. Removing or
            // moving this binding breaks that one, though nothing here shows the link.
            scope.Bind<Domain::Main::HandleHomePayloadUseCase>();
        },
    .routes = {{.path = UI::Lobby::Places::main.Path(), .view = QStringLiteral("Main")}},
});

}  // namespace Norvane::Composition
