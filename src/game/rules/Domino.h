#pragma once

#include "base/task/Task.h"
#include "base/time/Clock.h"
#include "domain/gamesetup/table/TableModel.h"
#include "game/rules/Game.h"
#include "game/rules/GameResult.h"

namespace Norvane::Games::Tessellar::Vantrel {

using Domain::Domino::ClientMessage;
using Domain::Domino::GameState;
using Domain::Domino::ServerMessage;
using Domain::Domino::ServerMessageType;
using Domain::GameSetup::Table::GameInfo;

/// Pauses between the steps of a match, which leave the table time to show them.
struct MatchDelays {
    Base::Milliseconds matchInit{500};
    Base::Milliseconds gameInit{500};
    Base::Milliseconds roundInit{500};
    Base::Milliseconds deal{3000};
    Base::Milliseconds botTileDraw{800};
    Base::Milliseconds botTilePlay{800};
    Base::Milliseconds tilePlayNotification{800};
    Base::Milliseconds gameEnd{1500};
    Base::Milliseconds matchEnd{3000};
    Base::Milliseconds roundEnd{8500};
};

/// Deals and judges one match, and plays the bots. Every seat gets its own numbered copy of every message, with only
/// its own secrets in it; moves come in through `ReceiveMessage`.
class Domino : public Base::Owner {
public:
    Domino(const GameInfo& gameInfo, std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::Random> random);
    ~Domino() { EndLife(); }

    // ---- set these before the start
    std::function<void(const QString& playerId, const ServerMessage& message)> SendMessage;
    /// Shown between rounds; the match goes on when it has ended, however it ended.
    std::function<Base::Task<>()> PlayAd;
    std::function<void(const GameResult& result)> GameEnded;
    /// Called when a person's turn begins, before he is told: the moment to save the match.
    std::function<void(const QString& playerId)> TurnBegins;
    MatchDelays delays;

    void StartGame();

    /// What was not offered, is out of turn or comes twice changes nothing.
    void ReceiveMessage(const QString& playerId, const ClientMessage& message);

    /// Whether the match stands still until that player moves.
    bool IsWaitingFor(const QString& playerId);
    bool HasEnded() const { return game_.currentState == State::MATCH_END; }

    /// Runs the match on at once, without pauses, messages or advertisements, to that player's next turn or to its end.
    void RunOnTo(const QString& playerId);

    /// The whole table as that player may see it.
    GameState CreateGameState(const QString& playerId);
    /// Sends it to him, as the next message of his.
    void SendState(const QString& playerId);

    /// A bot takes the seat of a player who has run out of time, until he comes back.
    void ReplaceByBot(const QString& playerId, int timebankLeft);
    void GiveSeatBack(const QString& playerId);

    const GameInfo& Info() const { return gameInfo_; }
    const Game& GetGame() const { return game_; }

private:
    friend class SavedMatch;

    void Go(State next);
    void After(Base::Milliseconds delay, std::function<void()> action);

    void InitRound();
    void Deal();
    void BeginTurn();
    void AnnounceTurn();
    void RequestTilePlay();
    void RequestTileDraw();
    void DrawTile();
    void PassTurn();
    void BotPlays();
    void PlayTile(Tile tile, Move move);
    void EndRound();
    Base::Task<> ShowAdThenGo(State next);
    void EndGame();
    void EndMatch();

    std::vector<PlayableTile> PlayableTiles() const;
    bool IsLongMatch() const { return gameInfo_.configuration.matchPoints >= 3; }

    template <class Payload>
    void Broadcast(ServerMessageType type, const Payload& payload);
    /// The player on turn gets the first payload, everybody else the second.
    template <class Payload>
    void SendRequest(ServerMessageType type, const Payload& own, const Payload& others);
    void Send(Player& player, ServerMessageType type, const Base::JsonValue& data);

    GameInfo gameInfo_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Base::Random> random_;
    Game game_;

    /// What follows; the match waits for a player when there is nothing.
    std::function<void()> next_;
    Base::Disposable timer_;

    std::vector<PlayableTile> lastPlayableTiles_;  ///< offered to the player on turn
    std::vector<Tile> tilesToDraw_;                ///< that he must still take, in order
};

}  // namespace Norvane::Games::Tessellar::Vantrel
