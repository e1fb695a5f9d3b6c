#pragma once

#include "screens/lobby/LobbyPlaces.h"
#include "screens/match/MatchPlaces.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::Games::Match {

/// The ways on from a match's summary.
class MatchSummaryNavigator {
public:
    explicit MatchSummaryNavigator(std::shared_ptr<UI::Navigation::NavigationService> navigation)
        : navigation_(std::move(navigation))
    {
    }

    Base::Task<> GoToHome(Domain::Main::HomeViewPayload payload)
    {
        return navigation_->GoTo(UI::Lobby::Places::home, std::move(payload));
    }
    Base::Task<> GoToTournamentSummary() { return navigation_->GoTo(Places::tournamentSummary); }
    /// An empty stop: the summary ends there, and the next match's table opens from it.
    Base::Task<> GoToRematch() { return navigation_->GoTo(Places::rematch); }

private:
    std::shared_ptr<UI::Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::Games::Match
