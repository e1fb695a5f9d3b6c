/*
 * Leads out of matchmaking to home, to a tournament or back to the last saved state, with home as
 * the fallback.
 */
#include "game/match/MatchmakingNavigator.h"

#include "ui/navigation/NavigationExceptions.h"

namespace Norvane::Games::Match {

Base::Task<> MatchmakingNavigator::GoToHome()
{
    return navigation_->NavigateTo(QStringLiteral("MainScene:Main/Metagame/Home"));
}

Base::Task<> MatchmakingNavigator::GoToTournament(UI::Lobby::TournamentViewPayload payload)
{
    return navigation_->NavigateTo(QStringLiteral("MainScene:Main/Metagame/Events/Tournament"), std::move(payload));
}

Base::Task<> MatchmakingNavigator::NavigateToLastSavedState(bool resetState)
{
    try {
        co_await navigation_->NavigateToLastSavedState(resetState);
        co_return;
    } catch (const UI::Navigation::NoSavedStateFoundException&) {
    }
    // Reached only when no state was saved; other exceptions pass to the caller. The fallback
    // stands outside the handler because C++ forbids co_await inside a catch block.
    co_await GoToHome();
}

}  // namespace Norvane::Games::Match
