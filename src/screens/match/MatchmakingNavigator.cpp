/*
 * Names the places to which matchmaking can lead back and leaves the navigating to the shared
 * service.
 */
#include "screens/match/MatchmakingNavigator.h"

#include "screens/lobby/LobbyPlaces.h"
#include "ui/navigation/NavigationExceptions.h"

namespace Norvane::Games::Match {

Base::Task<> MatchmakingNavigator::GoToHome() { return navigation_->GoTo(UI::Lobby::Places::home); }

Base::Task<> MatchmakingNavigator::GoToTournament(Domain::Tournaments::TournamentViewPayload payload)
{
    return navigation_->GoTo(UI::Lobby::Places::tournament, std::move(payload));
}

Base::Task<> MatchmakingNavigator::NavigateToLastSavedState(bool resetState)
{
    try {
        co_await navigation_->NavigateToLastSavedState(resetState);
        co_return;
    } catch (const UI::Navigation::NoSavedStateFoundException&) {
    }
    // Stands after the handler because co_await is not allowed inside a catch block; other
    // exceptions do not get here.
    co_await GoToHome();
}

}  // namespace Norvane::Games::Match
