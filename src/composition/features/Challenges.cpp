/*
 * Brings the challenges into the game: their screen types, what the player's scope must offer, and
 * one route. Claiming and rerolling a reward are bound as use cases beside the repository
 * interface. The route opens from outside, so it names home as the way back rather than counting
 * on a screen visited before.
 */
#include "application/challenges/ChallengesRepository.h"
#include "composition/Feature.h"
#include "domain/challenges/ClaimChallengeRewardUseCase.h"
#include "domain/challenges/RerollChallengeRewardUseCase.h"
#include "domain/persistentdata/ChallengesPersistentRepository.h"
#include "screens/challenges/RegisterTypes.h"
#include "screens/lobby/LobbyPlaces.h"

namespace Norvane::Composition {

using namespace Domain::Challenges;

const RegisteredFeature challenges({
    .types = UI::Challenges::RegisterTypes,
    .player =
        [](Base::Scope& scope) {
            scope.Bind<Domain::PersistentData::ChallengesPersistentRepository>();
            // Code that resolves the interface gets the application layer's repository, so a
            // replacement is made on this line alone.
            scope.BindTo<IChallengesRepository, Application::Challenges::ChallengesRepository>();
            scope.Bind<ClaimChallengeRewardUseCase>();
            scope.Bind<RerollChallengeRewardUseCase>();
        },
    .routes = {{.path = UI::Lobby::Places::challenges.Path(),
                .view = QStringLiteral("Challenges"),
                .openFromOutside = true,
                .goBackPath = UI::Lobby::Places::home.Path()}},
});

}  // namespace Norvane::Composition
