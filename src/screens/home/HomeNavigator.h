/*
 * Binds each way out of the home screen to its fixed place, and hands back the navigation
 * service's own task for the caller to await.
 */
#pragma once

#include "screens/lobby/LobbyPlaces.h"
#include "screens/match/MatchPlaces.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Home {

/// Where only the home screen leads.
class HomeNavigator {
public:
    explicit HomeNavigator(std::shared_ptr<Navigation::NavigationService> navigation)
        : navigation_(std::move(navigation))
    {
    }

    // The payload is taken by value and moved on to the service.
    Base::Task<> GoToTraining(Games::Match::SinglePlayerDominoViewPayload payload)
    {
        return navigation_->GoTo(Games::Match::Places::singlePlayerDomino, std::move(payload));
    }
    Base::Task<> GoToRateUs() { return navigation_->GoTo(Lobby::Places::rateUs); }

private:
    std::shared_ptr<Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::UI::Home
