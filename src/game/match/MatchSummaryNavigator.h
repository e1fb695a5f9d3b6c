#pragma once

#include "ui/lobby/HomeViewPayload.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::Games::Match {

/// The ways on from a match's summary.
class MatchSummaryNavigator {
public:
    explicit MatchSummaryNavigator(std::shared_ptr<UI::Navigation::NavigationService> navigation)
        : navigation_(std::move(navigation))
    {
    }

    Base::Task<> GoToHome(UI::Lobby::HomeViewPayload payload)
    {
        return navigation_->NavigateTo(QStringLiteral("MainScene:Main/Metagame/Home"), std::move(payload));
    }
    Base::Task<> GoToTournamentSummary()
    {
        return navigation_->NavigateTo(QStringLiteral("MainScene:Main/Game/TournamentSummary"));
    }
    /// An empty stop: the summary ends there, and the next match's table opens from it.
    Base::Task<> GoToRematch() { return navigation_->NavigateTo(QStringLiteral("MainScene:Main/Game/Rematch")); }

private:
    std::shared_ptr<UI::Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::Games::Match
