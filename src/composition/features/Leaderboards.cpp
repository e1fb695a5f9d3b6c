/*
 * Brings in the leaderboards: screen types, the repository behind its interface, and one route.
 */
#include "application/leaderboards/LeaderboardsRepository.h"
#include "composition/Feature.h"
#include "screens/leaderboards/RegisterTypes.h"
#include "screens/lobby/LobbyPlaces.h"

namespace Norvane::Composition {

// The route can be entered from outside, with no earlier screen to return to, so going back is
// fixed to home.
const RegisteredFeature leaderboards({
    .types = UI::Leaderboards::RegisterTypes,
    .player =
        [](Base::Scope& scope) {
            scope.BindTo<Domain::Leaderboards::ILeaderboardsRepository,
                         Application::Leaderboards::LeaderboardsRepository>();
        },
    .routes = {{.path = UI::Lobby::Places::leaderboards.Path(),
                .view = QStringLiteral("Leaderboards"),
                .openFromOutside = true,
                .goBackPath = UI::Lobby::Places::home.Path()}},
});

}  // namespace Norvane::Composition
