#pragma once

#include "domain/tournaments/TournamentViewPayload.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::Games::Match {

/// Where matchmaking leads when there is no match.
class MatchmakingNavigator : public Base::Owner {
public:
    explicit MatchmakingNavigator(std::shared_ptr<UI::Navigation::NavigationService> navigation)
        : navigation_(std::move(navigation))
    {
    }

    Base::Task<> GoToHome();
    Base::Task<> GoToTournament(Domain::Tournaments::TournamentViewPayload payload);
    /// Home, when no state was saved.
    Base::Task<> NavigateToLastSavedState(bool resetState);

private:
    std::shared_ptr<UI::Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::Games::Match
