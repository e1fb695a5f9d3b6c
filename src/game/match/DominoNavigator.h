#pragma once

#include "ui/lobby/HomeViewPayload.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::Games::Match {

/// Where a table leads by the player's own wish.
class DominoNavigator {
public:
    explicit DominoNavigator(std::shared_ptr<UI::Navigation::NavigationService> navigation)
        : navigation_(std::move(navigation))
    {
    }

    Base::Task<> GoToHome(UI::Lobby::HomeViewPayload payload)
    {
        return navigation_->NavigateTo(QStringLiteral("MainScene:Main/Metagame/Home"), std::move(payload));
    }
    Base::Task<> GoToGameSettings() { return navigation_->NavigateTo(QStringLiteral("*#InGameSettings")); }

private:
    std::shared_ptr<UI::Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::Games::Match
