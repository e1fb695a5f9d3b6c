/*
 * Wraps the navigation service in typed calls, so that a caller passes the right payload and needs
 * no place names. Each method hands its argument on and returns the navigation's task, which the
 * caller awaits.
 */
#pragma once

#include "screens/lobby/LobbyPlaces.h"
#include "screens/match/MatchPlaces.h"
#include "screens/tournaments/TournamentPlaces.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Tournaments {

/// The ways between the tournaments' own screens.
class TournamentNavigator {
public:
    using TournamentViewPayload = Domain::Tournaments::TournamentViewPayload;

    explicit TournamentNavigator(std::shared_ptr<Navigation::NavigationService> navigation)
        : navigation_(std::move(navigation))
    {
    }

    Base::Task<> GoToTournament(TournamentViewPayload payload)
    {
        return navigation_->GoTo(Lobby::Places::tournament, std::move(payload));
    }
    Base::Task<> GoToTournamentRules(QString tournamentId)
    {
        // The place takes a QString, and TournamentRulesView casts its payload back to exactly
        // that type; the two have to change together.
        return navigation_->GoTo(Places::rules, std::move(tournamentId));
    }
    /// For another match at the same table.
    Base::Task<> GoToMatchmaking(Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs args)
    {
        return navigation_->GoTo(Games::Match::Places::matchmaking, std::move(args));
    }

private:
    std::shared_ptr<Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::UI::Tournaments
