/*
 * Describes the tournament part of the program as one feature record: how its types are
 * registered, what the player scope holds, and which path leads to which screen. The record is a
 * namespace-scope constant, so its routes are built during static initialization, while the two
 * callbacks are only handed over there. Going back leads from a tournament to the events and from
 * the events home, and interceptors stand in the way of leaving the table and the match summary.
 */
#include "application/tournaments/TournamentsRepository.h"
#include "composition/Feature.h"
#include "domain/tournaments/ClaimTournamentRewardUseCase.h"
#include "domain/tournaments/HandleTournamentPayloadUseCase.h"
#include "domain/tournaments/TournamentReminders.h"
#include "screens/interceptors/LeaveSummaryInterceptor.h"
#include "screens/interceptors/LeaveTournamentConfirmationInterceptor.h"
#include "screens/tournaments/RegisterTypes.h"
#include "screens/tournaments/TournamentNavigator.h"
#include "ui/navigation/FromLink.h"

namespace Norvane::Composition {

using namespace Domain::Tournaments;
using UI::Navigation::Back;

namespace {

namespace Lobby = UI::Lobby::Places;
namespace Match = Games::Match::Places;

std::vector<UI::Navigation::Route> Routes()
{
    // Designated initializers must keep the order in which Route declares its members, so
    // goBackPath stands after readPayload. The rules screen names neither a way back nor an
    // interceptor and keeps Route's defaults for both.
    return {
        {.path = Lobby::events.Path(),
         .view = QStringLiteral("Events"),
         .showHideOnChildNavigation = true,
         .openFromOutside = true,
         .goBackPath = Lobby::home.Path()},
        {.path = Lobby::tournament.Path(),
         .view = QStringLiteral("Tournament"),
         .takesNewPayload = true,
         .openFromOutside = true,
         .readPayload = UI::Navigation::FromLink<TournamentViewPayload>,
         .goBackPath = Lobby::events.Path()},
        {.path = UI::Tournaments::Places::rules.Path(), .view = QStringLiteral("TournamentRules")},
        {.path = Match::tournamentDomino.Path(),
         .view = QStringLiteral("Domino"),
         .interceptor = Back<UI::Navigation::LeaveTournamentConfirmationInterceptor>},
        {.path = Match::tournamentMatchSummary.Path(),
         .view = QStringLiteral("MatchSummary"),
         .interceptor = Back<UI::Navigation::LeaveSummaryInterceptor>},
        {.path = Match::tournamentSummary.Path(),
         .view = QStringLiteral("TournamentSummary"),
         .goBackPath = Lobby::events.Path()},
    };
}

}  // namespace

const RegisteredFeature tournaments({
    .types = UI::Tournaments::RegisterTypes,
    .player =
        [](Base::Scope& scope) {
            // Bound by its interface, so whoever asks for it need not know the application's
            // class; the bindings below go by their own types.
            scope.BindTo<ITournamentsRepository, Application::Tournaments::TournamentsRepository>();
            scope.Bind<ClaimTournamentRewardUseCase>();
            scope.Bind<GameOverAdvertisement>();
            scope.Bind<HandleTournamentPayloadUseCase>();
            scope.Bind<TournamentReminders>();
            scope.Bind<UI::Tournaments::TournamentNavigator>();
        },
    .routes = Routes(),
});

}  // namespace Norvane::Composition
