// The screens of a match, from the search to the summary, online and in training.

#include "application/gifts/HttpGiftsRepository.h"
#include "composition/Feature.h"
#include "domain/gifts/GiftsUseCase.h"
#include "domain/persistentdata/SinglePlayerGamePersistentRepository.h"
#include "domain/persistentdata/SinglePlayerStatisticsPersistantRepository.h"
#include "screens/interceptors/CancelDuelMatchmakingInterceptor.h"
#include "screens/interceptors/CancelMatchmakingInterceptor.h"
#include "screens/interceptors/LeaveGameConfirmationInterceptor.h"
#include "screens/interceptors/LeaveSinglePlayerGameConfirmationInterceptor.h"
#include "screens/interceptors/LeaveSummaryInterceptor.h"
#include "screens/match/DominoNavigator.h"
#include "screens/match/DominoRepository.h"
#include "screens/match/MatchSummaryNavigator.h"
#include "screens/match/MatchmakingNavigator.h"
#include "screens/match/RegisterTypes.h"
#include "screens/match/TableStage.h"

namespace Norvane::Composition {

namespace {

using namespace UI::Navigation;
namespace Places = Games::Match::Places;

// Routes go back in one of two ways. The entry screens singlePlayerGame and game lead home by
// path. All others hand "back" to an interceptor, since leaving a search, a running game or a
// summary takes more than a change of path. No route sets both.
std::vector<Route> Routes()
{
    // Taken once and shared by the two routes that lead home.
    const QString home = UI::Lobby::Places::home.Path();
    // Duels have paths of their own but reuse views: domino and duelDomino both show "Domino",
    // summary and duelSummary both show "MatchSummary". Their matchmaking differs in view and
    // interceptor. The rematch route has no view, only the interceptor that guards leaving a game.
    return {
        {.path = Places::singlePlayerGame.Path(), .view = QStringLiteral("SinglePlayerGame"), .goBackPath = home},
        {.path = Places::singlePlayerDomino.Path(),
         .view = QStringLiteral("SinglePlayerDomino"),
         .interceptor = Back<LeaveSinglePlayerGameConfirmationInterceptor>},
        {.path = Places::game.Path(), .view = QStringLiteral("Game"), .goBackPath = home},
        {.path = Places::matchmaking.Path(),
         .view = QStringLiteral("Matchmaking"),
         .interceptor = Back<CancelMatchmakingInterceptor>},
        {.path = Places::domino.Path(),
         .view = QStringLiteral("Domino"),
         .interceptor = Back<LeaveGameConfirmationInterceptor>},
        {.path = Places::summary.Path(),
         .view = QStringLiteral("MatchSummary"),
         .interceptor = Back<LeaveSummaryInterceptor>},
        {.path = Places::duelMatchmaking.Path(),
         .view = QStringLiteral("DuelMatchmaking"),
         .interceptor = Back<CancelDuelMatchmakingInterceptor>},
        {.path = Places::duelDomino.Path(),
         .view = QStringLiteral("Domino"),
         .interceptor = Back<LeaveGameConfirmationInterceptor>},
        {.path = Places::duelSummary.Path(),
         .view = QStringLiteral("MatchSummary"),
         .interceptor = Back<LeaveSummaryInterceptor>},
        {.path = Places::rematch.Path(), .interceptor = Back<LeaveGameConfirmationInterceptor>},
    };
}

}  // namespace

// Routes() is called while this object is built, whereas the lambdas run only when their step is
// reached. TableStage is bound for the application and the rest for the scene, so TableStage must
// not rely on the scene's bindings.
const RegisteredFeature match({
    .types = Games::Match::RegisterTypes,
    .application = [](Base::Scope& scope) { scope.Bind<Games::Match::TableStage>(); },
    .scene =
        [](Base::Scope& scope) {
            // The spelling "Persistant" in the second class is part of its name, so a search for
            // "Persistent" finds only the first.
            scope.Bind<Domain::PersistentData::SinglePlayerGamePersistentRepository>();
            scope.Bind<Domain::PersistentData::SinglePlayerStatisticsPersistantRepository>();
            scope.Bind<Games::Match::DominoNavigator>();
            scope.Bind<Games::Match::MatchmakingNavigator>();
            scope.Bind<Games::Match::MatchSummaryNavigator>();
            scope.Bind<Games::Match::DominoRepository>();
            // Gifts are bound here for the scene, with the HTTP repository behind the interface.
            // The use case on the next line is bound by class.
            scope.BindTo<Domain::Gifts::IGiftsRepository, Application::Gifts::HttpGiftsRepository>();
            scope.Bind<Domain::Gifts::GiftsUseCase>();
        },
    .routes = Routes(),
});

}  // namespace Norvane::Composition
