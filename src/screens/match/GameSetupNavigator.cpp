/*
 * Leads the player to home, to the domino table or to the match summary, picking the place by room
 * type. The ways to a table or a summary go through GoToUncovered, which closes open modals unless
 * that screen is already the current one. After Dispose these calls complete at once and
 * CurrentScreen gives an empty string.
 */
#include "screens/match/GameSetupNavigator.h"

#include "screens/lobby/LobbyPlaces.h"
#include "screens/match/MatchPlaces.h"
#include "ui/navigation/InGameScreens.h"

namespace Norvane::Games::Match {

using Domain::GameSetup::Room::RoomType;

/// In the lobby he goes on with what he has opened there.
Base::Task<> GameSetupNavigator::GoToHome()
{
    return UI::Navigation::IsInGame(CurrentScreen()) ? GoToUncovered(UI::Lobby::Places::home)
                                                     : GoTo(UI::Lobby::Places::home);
}

Base::Task<> GameSetupNavigator::GoToDomino(std::shared_ptr<Domain::GameSetup::Game::IGameClient> gameClient)
{
    // The client must not be null. Its room type is read before the pointer is moved into the
    // payload.
    switch (gameClient->GameInfo().roomType) {
    case RoomType::Custom: return GoToUncovered(Places::duelDomino, std::move(gameClient));
    case RoomType::PromoTournament: return GoToUncovered(Places::tournamentDomino, std::move(gameClient));
    default: return GoToUncovered(Places::domino, std::move(gameClient));
    }
}

Base::Task<> GameSetupNavigator::GoToMatchSummary(RoomType roomType,
                                                  Domain::GameSetup::Game::MatchSummaryViewPayload payload)
{
    switch (roomType) {
    case RoomType::Custom: return GoToUncovered(Places::duelSummary, std::move(payload));
    case RoomType::PromoTournament: return GoToUncovered(Places::tournamentMatchSummary, std::move(payload));
    default: return GoToUncovered(Places::summary, std::move(payload));
    }
}

QString GameSetupNavigator::CurrentScreen() const
{
    // Null both after Dispose and when no controller is current.
    const auto current = navigation_ ? navigation_->CurrentViewController() : nullptr;
    return current ? current->ControllerName() : QString();
}

}  // namespace Norvane::Games::Match
