/*
 * Names the navigation paths that lead away from a running table and hands each to the shared
 * navigation service together with the data its screen needs. Each method returns the service's
 * task, so a caller can await the move.
 */
#pragma once

#include "ui/lobby/HomeViewPayload.h"
#include "ui/navigation/NavigationService.h"
#include "ui/profile/NavigateToProfileData.h"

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
    Base::Task<> GoToProfile(const QString& playerId, bool isMe)
    {
        // Own and other profiles differ only in the path; the payload carries the player's id in
        // both cases.
        return navigation_->NavigateTo(isMe ? QStringLiteral("*#MyProfile") : QStringLiteral("*#OthersProfile"),
                                       UI::Profile::NavigateToProfileData{playerId, true});
    }

private:
    std::shared_ptr<UI::Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::Games::Match
