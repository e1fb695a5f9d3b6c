/*
 * Runs a match as a chain of states: Go records the state and carries out its step, which changes
 * game_, sends messages and usually leaves the following step to After. At most one step is
 * pending, in next_; when there is none during TILE_PLAY, the match waits for a person, and
 * ReceiveMessage sets it going again. lastPlayableTiles_ and tilesToDraw_ hold what the present
 * turn allows, and serve bots, incoming moves and state snapshots alike. Replacing a player,
 * giving his seat back and running ahead all work by reading or swapping that pending step.
 */
#include "game/rules/Domino.h"

#include "base/json/Serialization.h"
#include "game/rules/MoveSuggester.h"

#include <algorithm>

namespace Norvane::Games::Tessellar::Vantrel {

using namespace Domain::Domino;

namespace {

GameConfig ConfigOf(const GameInfo& info)
{
    // Only what Game itself needs is taken over; matchPoints, firstTileRule and botDifficulty are
    // read from gameInfo_ where they are used.
    return {info.teams, info.configuration.moveDirection, info.configuration.gamePoints,
            Base::EnumUtils::StringToEnum<Mode>(info.configuration.mode), info.configuration.tilesToDeal};
}

std::vector<QString> IdsOf(const std::vector<Tile>& tiles)
{
    std::vector<QString> ids;
    ids.reserve(tiles.size());
    for (const Tile tile : tiles)
        ids.push_back(tile.Id());
    return ids;
}

}  // namespace

// game_ gets the member random_, because the parameter has been moved from by then. This needs
// random_ to be declared before game_.
Domino::Domino(const GameInfo& gameInfo, std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::Random> random)
    : gameInfo_(gameInfo), clock_(std::move(clock)), random_(std::move(random)), game_(ConfigOf(gameInfo), random_)
{
}

// ---- flow

void Domino::StartGame() { Go(State::MATCH_INIT); }

void Domino::After(Base::Milliseconds delay, std::function<void()> action)
{
    // Replaces whatever was pending, so a step should call this at most once on its way out.
    next_ = std::move(action);
    // next_ is emptied before the step runs, because the step usually sets a new one through
    // After; clearing it afterwards would lose that and stop the match.
    timer_ = clock_->After(delay, [this] { std::exchange(next_, nullptr)(); });
}

void Domino::Go(State next)
{
    // Set before the step runs, since IsWaitingFor and CreateGameState may be asked from within
    // it.
    game_.currentState = next;
    switch (next) {
    case State::MATCH_INIT: {
        MatchInitData data;
        for (const Player& player : game_.Players()) {
            // The size before the append is the position, so the players are numbered 0, 1, 2 in
            // the order of the game.
            data.playerPositions.emplace_back(player.id, static_cast<int>(data.playerPositions.size()));
            data.playerTeams.emplace_back(player.id, player.teamId);
        }
        Broadcast(ServerMessageType::MATCH_INIT, data);
        After(delays.matchInit, [this] { Go(State::GAME_INIT); });
        break;
    }
    case State::GAME_INIT: {
        // Deal and PlayableTiles recognise the opening round by the number 1, so each game has to
        // start counting from 0.
        game_.currentRound = 0;
        const int matchPoints = gameInfo_.configuration.matchPoints;
        // Marks the last game that a match can have: with matchPoints 3 it is true once
        // totalGamePoints is 2. A match of a single game is never marked.
        Broadcast(ServerMessageType::GAME_INIT,
                  GameInitData{matchPoints > 1 && matchPoints == game_.totalGamePoints + 1});
        After(delays.gameInit, [this] { Go(State::ROUND_INIT); });
        break;
    }
    case State::ROUND_INIT: InitRound(); break;
    case State::DEAL: Deal(); break;
    case State::TILE_PLAY: BeginTurn(); break;
    case State::ROUND_END: EndRound(); break;
    case State::GAME_END: EndGame(); break;
    case State::MATCH_END: EndMatch(); break;
    }
}

void Domino::InitRound()
{
    game_.NewRound();
    Broadcast(ServerMessageType::ROUND_INIT, RoundInitData());
    After(delays.roundInit, [this] { Go(State::DEAL); });
}

void Domino::Deal()
{
    const auto deal = [this](Player& player, bool withDouble) {
        player.tiles = game_.dominoSet.DrawTiles(game_.Config().tilesToDeal, withDouble);
    };
    QString first;
    if (game_.currentRound == 1) {
        // One random seat draws with the double flag set; with lucky 2 it is the third player. In
        // the first round of all fives only a double may open.
        const int lucky = random_->Next(static_cast<int>(game_.Players().size()));
        for (int seat = 0; Player & player : game_.Players())
            deal(player, seat++ == lucky);
        // In the first round the starter is asked for after the deal. In later rounds he is needed
        // before it, because his hand is drawn first, while the set is still full.
        first = game_.GetFirstPlayerInRound();
    } else {
        first = game_.GetFirstPlayerInRound();
        deal(game_.GetPlayerById(first), gameInfo_.configuration.firstTileRule == u"any_double");
        for (Player& player : game_.Players()) {
            if (player.id != first)
                deal(player, false);
        }
    }
    // Each player is told only his own tiles, so this can't be a Broadcast.
    for (Player& player : game_.Players())
        Send(player, ServerMessageType::DEAL, Base::ToJson(DealData{IdsOf(player.tiles)}));
    game_.playerIdWhichStartedRound = first;
    game_.SetCurrentPlayerById(first);
    Broadcast(ServerMessageType::FIRST_PLAYER_NOTIFICATION,
              FirstPlayerNotificationData{first, game_.currentRound == 1});
    After(delays.deal, [this] { Go(State::TILE_PLAY); });
}

// ---- a turn

std::vector<PlayableTile> Domino::PlayableTiles() const
{
    const Player& player = game_.Players()[static_cast<std::size_t>(game_.currentPlayerIndex)];
    const bool isFirstRound = game_.currentRound == 1;
    const bool isAllFives = game_.Config().mode == Mode::AllFives;
    std::vector<PlayableTile> playable;
    const auto offer = [&](Tile tile) {
        // A tile without a move is left out, so every offered entry has at least one move;
        // BotPlays relies on that.
        if (std::vector<Move> moves = game_.layout.GetMovesForTile(tile); !moves.empty())
            playable.push_back({tile.Id(), std::move(moves)});
    };
    if (!game_.layout.IsEmpty()) {
        for (const Tile tile : player.tiles)
            offer(tile);
    } else if (isAllFives) {
        // In all fives the opening tile must be a double in the first round, and later too under
        // the any_double rule. The list may therefore be empty although the hand is not.
        const bool onlyDoubles = isFirstRound || gameInfo_.configuration.firstTileRule == u"any_double";
        for (const Tile tile : player.tiles) {
            if (tile.IsDouble() || !onlyDoubles)
                offer(tile);
        }
    } else if (isFirstRound) {
        // Puts every double above the plain tiles as long as Value stays below 100: a double two
        // ranks 102. Only the single highest tile is offered, and the hand must not be empty here.
        const auto rank = [](Tile tile) { return tile.IsDouble() ? 100 + tile.first : tile.Value(); };
        offer(*std::max_element(player.tiles.begin(), player.tiles.end(),
                                [&rank](Tile a, Tile b) { return rank(a) < rank(b); }));
    } else {
        for (const Tile tile : player.tiles)
            offer(tile);
    }
    return playable;
}

void Domino::BeginTurn()
{
    // Leftovers must go first, because ReceiveMessage accepts no tile play while there are tiles
    // to draw.
    tilesToDraw_.clear();
    lastPlayableTiles_ = PlayableTiles();
    // Without a move the player draws, unless the mode is Block or the set is used up; then he
    // passes.
    if (!lastPlayableTiles_.empty())
        RequestTilePlay();
    else if (game_.Config().mode == Mode::Block || game_.dominoSet.TilesLeft() == 0)
        PassTurn();
    else
        RequestTileDraw();
}

void Domino::AnnounceTurn()
{
    const Player& player = game_.GetCurrentPlayer();
    if (!player.IsPlayedByBot() && TurnBegins)
        TurnBegins(player.id);
}

void Domino::RequestTilePlay()
{
    Player& player = game_.GetCurrentPlayer();
    // Whoever can play no longer counts towards a blocked round.
    player.blocked = false;
    AnnounceTurn();
    // The others learn whose turn it is, but get an empty list, which would otherwise give away
    // part of his hand.
    SendRequest(ServerMessageType::TILE_PLAY_REQUEST, TilePlayRequestData{player.id, lastPlayableTiles_},
                TilePlayRequestData{player.id, {}});
    // For a person nothing is scheduled: next_ stays empty, and that is what lets his move in.
    if (player.IsPlayedByBot())
        After(delays.botTilePlay, [this] { BotPlays(); });
}

void Domino::RequestTileDraw()
{
    const Player& player = game_.GetCurrentPlayer();
    // Takes all the tiles of this turn out of the set at once, up to the first that fits or until
    // the set is empty. If the third fits, three are kept and DrawTile hands them over one by one.
    // BeginTurn has made sure that at least one is left.
    do {
        tilesToDraw_.push_back(game_.dominoSet.DrawTile());
    } while (game_.dominoSet.TilesLeft() > 0 && !game_.layout.HasMove(tilesToDraw_.back()));
    // Comes after the draw is settled, so that the callback finds tilesToDraw_ complete.
    AnnounceTurn();
    SendRequest(ServerMessageType::TILE_DRAW_REQUEST, TileDrawRequestData{player.id, IdsOf(tilesToDraw_)},
                TileDrawRequestData{player.id, {}});
    // The first draw of a bot waits twice as long as the following ones, by default 1600 ms
    // against 800.
    if (player.IsPlayedByBot())
        After(2 * delays.botTileDraw, [this] { DrawTile(); });
}

void Domino::DrawTile()
{
    Player& player = game_.GetCurrentPlayer();
    const Tile tile = tilesToDraw_.front();
    tilesToDraw_.erase(tilesToDraw_.begin());
    player.tiles.push_back(tile);
    // Has to be worked out again with the new tile in the hand, since it decides below whether the
    // player plays or passes.
    lastPlayableTiles_ = PlayableTiles();
    TileDrawNotificationData own{player.id, tile.Id(), {}};
    if (!lastPlayableTiles_.empty())
        own.playableTile = lastPlayableTiles_.front();
    SendRequest(ServerMessageType::TILE_DRAW_NOTIFICATION, own, TileDrawNotificationData{player.id, {}, {}});
    // A person asks for each tile with a message of his own, so for him nothing is scheduled.
    // After the last tile he passes if nothing fits; otherwise the match waits for his play.
    if (!tilesToDraw_.empty()) {
        if (player.IsPlayedByBot())
            After(delays.botTileDraw, [this] { DrawTile(); });
    } else if (lastPlayableTiles_.empty()) {
        PassTurn();
    } else if (player.IsPlayedByBot()) {
        After(delays.botTilePlay, [this] { BotPlays(); });
    }
}

void Domino::PassTurn()
{
    Player& player = game_.GetCurrentPlayer();
    player.blocked = true;
    Broadcast(ServerMessageType::BLOCKED, PlayerBlockedNotificationData{player.id});
    const bool isRoundOver = game_.AreAllPlayersBlocked();
    // The turn moves on only after the pause. Until then he is still the current player, but the
    // pending step keeps his messages out. When everybody is blocked, the turn stays where it is.
    After(delays.tilePlayNotification, [this, isRoundOver] {
        if (!isRoundOver)
            game_.AdvancePlayerIndex();
        Go(isRoundOver ? State::ROUND_END : State::TILE_PLAY);
    });
}

void Domino::BotPlays()
{
    const bool isAllFives = game_.Config().mode == Mode::AllFives;
    // On an empty table there is no lead, and the choice is made from the offered tiles alone.
    // Otherwise the suggester also gets the layout and the next player's tiles.
    const PlayableTile choice =
        game_.layout.Lead() ? MoveSuggester::SuggestTile(lastPlayableTiles_, game_.GetNextPlayer().tiles, isAllFives,
                                                         game_.layout, gameInfo_.configuration.botDifficulty)
                            : MoveSuggester::SuggestFirstTile(lastPlayableTiles_, isAllFives);
    PlayTile(Tile::FromId(choice.tileId), choice.moves.front());
}

// Takes the move by value, because callers pass one that may lie in lastPlayableTiles_, which is
// cleared at once.
void Domino::PlayTile(Tile tile, Move move)
{
    lastPlayableTiles_.clear();  // one tile a turn
    game_.ApplyTileMove(tile, move);
    Broadcast(ServerMessageType::TILE_PLAY_NOTIFICATION,
              TilePlayNotificationData{game_.GetCurrentPlayer().id, tile.Id(), std::move(move)});
    // The score is tested before the empty hand, so a tile that wins the game skips the end of the
    // round.
    if (game_.TeamHasEnoughScoreForGameEnd()) {
        if (IsLongMatch())
            After(delays.gameEnd, [this] { Go(State::GAME_END); });
        else
            After(delays.matchEnd, [this] { Go(State::MATCH_END); });
    } else if (game_.IsTherePlayerWithEmptyHand()) {
        After(delays.gameEnd, [this] { Go(State::ROUND_END); });
    } else {
        After(delays.tilePlayNotification, [this] {
            game_.AdvancePlayerIndex();
            Go(State::TILE_PLAY);
        });
    }
}

// ---- ends

void Domino::EndRound()
{
    RoundEndData data;
    for (const Player& player : game_.Players())
        data.playerTiles.emplace_back(player.id, IdsOf(player.tiles));
    data.areAllPlayersBlocked = game_.AreAllPlayersBlocked();
    data.roundEndScore = game_.GetRoundEndScore();
    Broadcast(ServerMessageType::ROUND_END, data);
    const bool isGameOver = game_.TeamHasEnoughScoreForGameEnd();
    // A match of fewer than three points has no separate end of game: with matchPoints 1 a decided
    // round leads straight to MATCH_END.
    const State next = !isGameOver ? State::ROUND_INIT : IsLongMatch() ? State::GAME_END : State::MATCH_END;
    After(delays.roundEnd, [this, next] {
        // No advertisement comes before the end of the match, only before another round or the end
        // of a game.
        if (next == State::MATCH_END || !PlayAd)
            Go(next);
        else
            ShowAdThenGo(next).Forget();
    });
}

Base::Task<> Domino::ShowAdThenGo(State next)
{
    // Being set, it also keeps moves out while the advertisement runs.
    next_ = [this, next] { Go(next); };  // for a match that is left meanwhile
    try {
        co_await PlayAd();
    } catch (...) {
        // A failed advertisement is logged and the match goes on as if it had ended normally.
        Base::Log::Exception(std::current_exception());
    }
    // RunOnTo may have taken the step meanwhile. Then nothing is left here, and the step doesn't
    // run twice.
    if (const auto go = std::exchange(next_, nullptr))
        go();
}

void Domino::EndGame()
{
    const QString winner = game_.GetGameWinnerId(game_.Config().gamePoints);
    game_.AddMatchPoint(winner);
    Broadcast(ServerMessageType::GAME_END, GameEndData{winner, game_.teamMatchScores});
    // More than half of an odd number of games: 3 needs 2, and 5 needs 3.
    const int needed = (gameInfo_.configuration.matchPoints + 1) / 2;
    const bool isMatchOver = std::any_of(game_.teamMatchScores.begin(), game_.teamMatchScores.end(),
                                         [needed](const auto& entry) { return entry.second >= needed; });
    // The winner and isMatchOver are settled before the reset, and the latter travels in the step
    // below.
    game_.ResetWinners();
    After(Base::Milliseconds(gameInfo_.configuration.timers.endRound),
          [this, isMatchOver] { Go(isMatchOver ? State::MATCH_END : State::GAME_INIT); });
}

void Domino::EndMatch()
{
    QString winner;
    // In a long match EndGame has already added the point for the last game. A short one never
    // passes through there, so its point is added here.
    if (IsLongMatch()) {
        winner = game_.GetMatchWinnerId((gameInfo_.configuration.matchPoints + 1) / 2);
    } else {
        winner = game_.GetGameWinnerId(game_.Config().gamePoints);
        game_.AddMatchPoint(winner);
    }
    Broadcast(ServerMessageType::MATCH_END, MatchEndData{winner, game_.teamMatchScores});
    GameResult result;
    // The place goes up by team, not by player, so partners share a place and both get their
    // team's points.
    for (int place = 1; const TeamStats& team : game_.GetTeamsSortedByPoints()) {
        for (const Player& player : game_.Players()) {
            if (player.teamId != team.id)
                continue;
            const bool isWinner = team.id == winner;
            result.placements.push_back({player.id, isWinner, !player.replacedByBot, isWinner && !player.bot, place});
            result.playerPoints[player.id] = game_.teamGameScores.Get(team.id);
        }
        ++place;
    }
    if (GameEnded)
        GameEnded(result);
}

// ---- players

void Domino::ReceiveMessage(const QString& playerId, const ClientMessage& message)
{
    // After a move the player stays current until the pause ends, so a repeated message is stopped
    // here by the pending step.
    if (!IsWaitingFor(playerId)) {
        Base::Log::Info(QStringLiteral("a move out of turn is ignored"));
        return;
    }
    if (message.type == ClientMessageType::TILE_DRAW && !tilesToDraw_.empty()) {
        DrawTile();
    } else if (message.type == ClientMessageType::TILE_PLAY && tilesToDraw_.empty()) {
        // The client's data only selects among the offers; the move that is played is the stored
        // one.
        const auto play = Base::FromJson<TilePlayData>(message.data);
        for (const PlayableTile& offered : lastPlayableTiles_) {
            for (const Move& move : offered.moves) {
                if (offered.tileId == play.tileId && move.direction == play.move.direction) {
                    // Must return at once, as PlayTile clears the list that both loops walk over.
                    PlayTile(Tile::FromId(offered.tileId), move);
                    return;
                }
            }
        }
        Base::Log::Info(QStringLiteral("a move that was not offered is ignored"));
    }
}

bool Domino::IsWaitingFor(const QString& playerId)
{
    const Player& player = game_.GetCurrentPlayer();
    // All four are needed: tiles are being played, no step is pending, it is his turn, and no bot
    // plays for him.
    return game_.currentState == State::TILE_PLAY && !next_ && player.id == playerId && !player.IsPlayedByBot();
}

void Domino::RunOnTo(const QString& playerId)
{
    // The timer must go before its step is run by hand; firing later, it would call an empty
    // next_.
    timer_.Dispose();
    // The callbacks for messages and advertisements are not put back, so they must be set again
    // before the match is shown. TurnBegins and GameEnded stay and are still called.
    SendMessage = nullptr;
    PlayAd = nullptr;
    // Each step may leave another with a new timer, which is dropped again. The loop also stops
    // when a different person has to move, because nothing is pending then.
    while (next_ && !IsWaitingFor(playerId)) {
        std::exchange(next_, nullptr)();
        timer_.Dispose();
    }
}

void Domino::ReplaceByBot(const QString& playerId, int timebankLeft)
{
    // Asked before the flag is set, since IsWaitingFor is false for a seat played by a bot.
    const bool wasAwaited = IsWaitingFor(playerId);
    game_.GetPlayerById(playerId).replacedByBot = true;
    Broadcast(ServerMessageType::PLAYER_TIMEOUT, PlayerTimeoutData{playerId, timebankLeft});
    if (!wasAwaited)
        return;
    // The bot carries on where the player stopped, with the tiles still to be drawn or with the
    // play. If it was not his turn, BeginTurn and its requests see the flag later.
    if (!tilesToDraw_.empty())
        After(delays.botTileDraw, [this] { DrawTile(); });
    else
        After(delays.botTilePlay, [this] { BotPlays(); });
}

void Domino::GiveSeatBack(const QString& playerId)
{
    Player& player = game_.GetPlayerById(playerId);
    if (!player.replacedByBot)
        return;
    player.replacedByBot = false;
    Broadcast(ServerMessageType::PLAYER_CAMEBACK, PlayerComebackData{playerId});
    // After a play or a pass both lists are empty, and the pending step only moves the turn on. It
    // must survive, or the match would stand still.
    const bool isBotAboutToMove = game_.currentState == State::TILE_PLAY && &player == &game_.GetCurrentPlayer() &&
                                  (!lastPlayableTiles_.empty() || !tilesToDraw_.empty());
    if (!isBotAboutToMove)
        return;
    // Drops the bot's planned move, so that the match waits for the player again; the request is
    // then sent anew with the same offer.
    next_ = nullptr;
    timer_.Dispose();
    if (tilesToDraw_.empty())
        RequestTilePlay();
    else
        SendRequest(ServerMessageType::TILE_DRAW_REQUEST, TileDrawRequestData{player.id, IdsOf(tilesToDraw_)},
                    TileDrawRequestData{player.id, {}});
}

// ---- messages

GameState Domino::CreateGameState(const QString& playerId)
{
    GameState state;
    state.currentState = game_.currentState;
    for (const Player& player : game_.Players()) {
        state.playerPositions.emplace_back(player.id, static_cast<int>(state.playerPositions.size()));
        state.playerTeams.emplace_back(player.id, player.teamId);
        // Other hands appear as empty ids of the right number: five tiles become five empty
        // strings.
        state.tilesInHand.emplace_back(
            player.id, player.id == playerId ? IdsOf(player.tiles) : std::vector<QString>(player.tiles.size()));
        state.blockedPlayers.emplace_back(player.id, player.blocked);
        state.replacedUsers.emplace_back(player.id, player.replacedByBot);
    }
    state.gameScores = game_.teamGameScores;
    state.matchScores = game_.teamMatchScores;
    state.playerOnTurn = game_.GetCurrentPlayer().id;
    state.tilesInDominoSet = game_.dominoSet.TilesLeft();
    if (game_.layout.Lead())
        state.layout.lead = game_.layout.Lead()->Id();
    for (const LayoutBranch& branch : game_.layout.Branches()) {
        std::vector<QString>& tiles = state.layout.branches[branch.direction];
        for (const Joint& joint : branch.Joints())
            tiles.push_back(joint.tile.Id());
    }
    // Everybody learns who is on turn, but only that player gets the offered tiles and those he
    // must draw.
    if (game_.currentState == State::TILE_PLAY) {
        state.payload = TilePlayPayload{state.playerOnTurn, {}, {}};
        if (state.playerOnTurn == playerId) {
            state.payload->playableTiles = lastPlayableTiles_;
            state.payload->tilesToDraw = IdsOf(tilesToDraw_);
        }
    }
    return state;
}

void Domino::SendState(const QString& playerId)
{
    Send(game_.GetPlayerById(playerId), ServerMessageType::STATE, Base::ToJson(StateData{CreateGameState(playerId)}));
}

void Domino::Send(Player& player, ServerMessageType type, const Base::JsonValue& data)
{
    // Counts even when nobody listens, so the numbers also run on through the steps of RunOnTo.
    ++player.msgId;
    if (SendMessage)
        SendMessage(player.id, {player.msgId, static_cast<int>(type), data});
}

template <class Payload>
void Domino::Broadcast(ServerMessageType type, const Payload& payload)
{
    // Converted once for all, so the payload must hold nothing that a player may not see.
    const Base::JsonValue data = Base::ToJson(payload);
    for (Player& player : game_.Players())
        Send(player, type, data);
}

template <class Payload>
void Domino::SendRequest(ServerMessageType type, const Payload& own, const Payload& others)
{
    const Base::JsonValue secret = Base::ToJson(own);
    const Base::JsonValue open = Base::ToJson(others);
    // Compares addresses, so exactly one seat gets the secret version.
    const Player* onTurn = &game_.GetCurrentPlayer();
    for (Player& player : game_.Players())
        Send(player, type, &player == onTurn ? secret : open);
}

}  // namespace Norvane::Games::Tessellar::Vantrel
