/*
 * Ties the path of each match screen to the type of payload it is told. The paths nest, as a
 * summary lies below its domino table and that below its matchmaking. GameSetupNavigator compares
 * a path's last segment with the current controller's name, so renaming a segment also affects
 * when it closes modals.
 */
#pragma once

#include "domain/gamesetup/activeroomprotocol/RoomSearchArgs.h"
#include "domain/gamesetup/duel/DuelMatchmakingPayload.h"
#include "domain/gamesetup/game/IGameSetupNavigator.h"
#include "screens/match/SinglePlayerDominoView.h"
#include "ui/navigation/Place.h"

/// The match screens. Two places may be one screen that is told different things.
namespace Norvane::Games::Match::Places {

using Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs;
using Domain::GameSetup::Duel::DuelMatchmakingPayload;
using Domain::GameSetup::Game::MatchSummaryViewPayload;
using GameClientPtr = std::shared_ptr<Domain::GameSetup::Game::IGameClient>;
using UI::Navigation::Place;

// Shares its path with duelGame; only the payload type differs, and GameView::OnPayload tells the
// two apart by it.
inline constexpr Place<RoomSearchArgs> game{u"MainScene:Main/Game"};
inline constexpr Place<DuelMatchmakingPayload> duelGame{u"MainScene:Main/Game"};
inline constexpr Place<> rematch{u"MainScene:Main/Game/Rematch"};
inline constexpr Place<> tournamentSummary{u"MainScene:Main/Game/TournamentSummary"};

inline constexpr Place<RoomSearchArgs> matchmaking{u"MainScene:Main/Game/Matchmaking"};
// Ends in the same segment as duelDomino, so GoToUncovered takes the two for one screen;
// tournamentDomino has a segment of its own.
inline constexpr Place<GameClientPtr> domino{u"MainScene:Main/Game/Matchmaking/Domino"};
inline constexpr Place<MatchSummaryViewPayload> summary{u"MainScene:Main/Game/Matchmaking/Domino/MatchSummary"};
inline constexpr Place<GameClientPtr> tournamentDomino{u"MainScene:Main/Game/Matchmaking/TournamentDomino"};
inline constexpr Place<MatchSummaryViewPayload> tournamentMatchSummary{
    u"MainScene:Main/Game/Matchmaking/TournamentDomino/MatchSummary"};

inline constexpr Place<DuelMatchmakingPayload> duelMatchmaking{u"MainScene:Main/Game/DuelMatchmaking"};
inline constexpr Place<GameClientPtr> duelDomino{u"MainScene:Main/Game/DuelMatchmaking/Domino"};
inline constexpr Place<MatchSummaryViewPayload> duelSummary{u"MainScene:Main/Game/DuelMatchmaking/Domino/MatchSummary"};

// Single player games lie beside Main/Game, not below it.
inline constexpr Place<> singlePlayerGame{u"MainScene:Main/SinglePlayerGame"};
inline constexpr Place<SinglePlayerDominoViewPayload> singlePlayerDomino{
    u"MainScene:Main/SinglePlayerGame/SinglePlayerDomino"};

}  // namespace Norvane::Games::Match::Places
