#pragma once

#include "game/rules/Domino.h"
#include "standin/Timers.h"

#include <map>

namespace Norvane::Standin {

/// One match at a room's table. The rules deal and judge; this keeps the players' time, lets bots stand in for those
/// who are away, and begins a player's stream anew when he comes back.
class Match {
public:
    using GameInfo = Domain::GameSetup::Table::GameInfo;
    using ServerMessage = Domain::Domino::ServerMessage;
    using ClientMessage = Domain::Domino::ClientMessage;
    using Result = Games::Tessellar::Vantrel::GameResult;

    Match(const GameInfo& info, const Timers& timers, std::shared_ptr<Base::Clock> clock,
          std::shared_ptr<Base::Random> random);

    // ---- set these before the start
    std::function<void(const QString& playerId, const ServerMessage& message)> Send;
    std::function<void(const Result& result)> Ended;
    /// The player's time bank is used up: he is out.
    std::function<void(const QString& playerId)> PlayerExpired;

    void Start();
    void Receive(const QString& playerId, const ClientMessage& message);
    /// Sends the whole table, as the first message of a new stream.
    void Resume(const QString& playerId);
    /// A bot plays for him to the end; before the start, from the first tile on.
    void Abandon(const QString& playerId);
    /// Nothing is said any more.
    void Stop();

private:
    struct Seat {
        int lastMessage = 0;
        Base::Milliseconds turnBegan{0};
        Base::Milliseconds awaySince{0};
        Base::Milliseconds bank{0};
        bool isAway = false;
        bool hasLeft = false;
        Base::Disposable timer;  ///< of his turn, or of his absence
    };

    void Deliver(const QString& playerId, ServerMessage message);
    void BeginTurn(const QString& playerId);
    void OnTurnTimeout(const QString& playerId);
    void ComeBack(const QString& playerId);
    Base::Milliseconds BankLeft(const Seat& seat) const;

    Timers timers_;
    std::shared_ptr<Base::Clock> clock_;
    std::map<QString, Seat> seats_;
    std::unique_ptr<Games::Tessellar::Vantrel::Domino> game_;  ///< none once the match has been stopped
};

}  // namespace Norvane::Standin
