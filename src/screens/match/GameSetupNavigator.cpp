#include "screens/match/GameSetupNavigator.h"

#include "screens/lobby/LobbyPlaces.h"
#include "screens/match/MatchPlaces.h"

namespace Norvane::Games::Match {

using Domain::GameSetup::Room::RoomType;

Base::Task<> GameSetupNavigator::GoToHome() { return GoTo(UI::Lobby::Places::home); }

Base::Task<> GameSetupNavigator::GoToDomino(std::shared_ptr<Domain::GameSetup::Game::IGameClient> gameClient)
{
    switch (gameClient->GameInfo().roomType) {
    case RoomType::Custom: return GoTo(Places::duelDomino, std::move(gameClient));
    case RoomType::PromoTournament: return GoTo(Places::tournamentDomino, std::move(gameClient));
    default: return GoTo(Places::domino, std::move(gameClient));
    }
}

Base::Task<> GameSetupNavigator::GoToMatchSummary(RoomType roomType,
                                                  Domain::GameSetup::Game::MatchSummaryViewPayload payload)
{
    switch (roomType) {
    case RoomType::Custom: return GoTo(Places::duelSummary, std::move(payload));
    case RoomType::PromoTournament: return GoTo(Places::tournamentMatchSummary, std::move(payload));
    default: return GoTo(Places::summary, std::move(payload));
    }
}

QString GameSetupNavigator::CurrentScreen() const
{
    const auto current = navigation_ ? navigation_->CurrentViewController() : nullptr;
    return current ? current->ControllerName() : QString();
}

}  // namespace Norvane::Games::Match
