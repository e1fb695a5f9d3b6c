/*
 * Runs one match on top of the rules and keeps the players' time. Messages from the rules pass
 * through Deliver, which numbers them for each seat, sends them on and starts or stops the seat's
 * timer by their type. When a turn runs out, a bot takes over and the time bank drains, until the
 * player comes back or PlayerExpired is called. The callbacks must be set before Start, and after
 * Stop the rules are gone.
 */
#include "standin/rooms/Match.h"

#include "base/json/Serialization.h"

#include <algorithm>

namespace Norvane::Standin {

using namespace Domain::Domino;

namespace {

// At 50 percent each delay is halved; fractions of a millisecond are dropped.
void Scale(Games::Tessellar::Vantrel::MatchDelays& delays, int percent)
{
    for (Base::Milliseconds* delay :
         {&delays.matchInit, &delays.gameInit, &delays.roundInit, &delays.deal, &delays.botTileDraw,
          &delays.botTilePlay, &delays.tilePlayNotification, &delays.gameEnd, &delays.matchEnd, &delays.roundEnd})
        *delay = *delay * percent / 100;
}

QString PlayerIn(const Base::JsonValue& data) { return Base::FromJson<PlayerBlockedNotificationData>(data).playerId; }

}  // namespace

Match::Match(const GameInfo& info, const Timers& timers, std::shared_ptr<Base::Clock> clock,
             std::shared_ptr<Base::Random> random)
    : timers_(timers),
      clock_(clock),
      game_(std::make_unique<Games::Tessellar::Vantrel::Domino>(info, clock, std::move(random)))
{
    Scale(game_->delays, timers.pacePercent);
    for (const auto& player : game_->GetGame().Players())
        seats_[player.id].bank = Base::Milliseconds(timers.timeBank);
}

void Match::Start()
{
    // Abandon has only marked these seats, as the rules could not send yet.
    for (const auto& [playerId, seat] : seats_) {
        if (seat.hasLeft)
            game_->ReplaceByBot(playerId, 0);
    }
    game_->SendMessage = [this](const QString& playerId, const ServerMessage& message) { Deliver(playerId, message); };
    game_->GameEnded = [this](const Result& result) { Ended(result); };
    game_->StartGame();
}

void Match::Deliver(const QString& playerId, ServerMessage message)
{
    // Numbers run per seat, so the same message may carry different ones for different players.
    Seat& seat = seats_.at(playerId);
    message.msgId = ++seat.lastMessage;
    Send(playerId, message);
    switch (static_cast<ServerMessageType>(message.type)) {
    case ServerMessageType::TILE_PLAY_REQUEST:
    case ServerMessageType::TILE_DRAW_REQUEST:
        if (PlayerIn(message.data) == playerId)
            BeginTurn(playerId);
        break;
    case ServerMessageType::TILE_PLAY_NOTIFICATION:
    case ServerMessageType::BLOCKED:
        // While he is away the timer measures his bank, and a tile played by the bot must not stop
        // it.
        if (PlayerIn(message.data) == playerId && !seat.isAway)
            seat.timer.Dispose();
        break;
    case ServerMessageType::MATCH_END: seat.timer.Dispose(); break;
    default: break;
    }
}

void Match::BeginTurn(const QString& playerId)
{
    Seat& seat = seats_.at(playerId);
    // Noted even when a bot plays the seat, because Resume needs it for whoever is on turn.
    seat.turnBegan = clock_->Now();
    if (!seat.isAway && !seat.hasLeft)
        seat.timer = clock_->After(Base::Milliseconds(timers_.move + timers_.moveGrace),
                                   [this, playerId] { OnTurnTimeout(playerId); });
}

// The same timer now waits for the end of the bank instead of the end of the turn.
void Match::OnTurnTimeout(const QString& playerId)
{
    Seat& seat = seats_.at(playerId);
    seat.isAway = true;
    seat.awaySince = clock_->Now();
    seat.timer = clock_->After(seat.bank, [this, playerId] { PlayerExpired(playerId); });
    game_->ReplaceByBot(playerId, static_cast<int>(seat.bank.count()));
}

Base::Milliseconds Match::BankLeft(const Seat& seat) const
{
    // With 60000 in the bank and 20000 away, 40000 are left.
    const Base::Milliseconds used = seat.isAway ? clock_->Now() - seat.awaySince : Base::Milliseconds(0);
    return std::max(seat.bank - used, Base::Milliseconds(0));
}

void Match::ComeBack(const QString& playerId)
{
    Seat& seat = seats_.at(playerId);
    if (!seat.isAway || seat.hasLeft)
        return;
    // Who is late again and again runs out of it too, however quickly he returns.
    const Base::Milliseconds leastCost(timers_.absence);
    // A return costs at least the fixed absence: with a bank of 60000, an absence of 5000 and a
    // return after 1000, 55000 remain. This has to come before isAway is cleared, since BankLeft
    // counts only while it is set.
    seat.bank = std::max(std::min(BankLeft(seat), seat.bank - leastCost), Base::Milliseconds(0));
    seat.isAway = false;
    seat.timer.Dispose();
    game_->GiveSeatBack(playerId);
}

void Match::Receive(const QString& playerId, const ClientMessage& message)
{
    if (message.type == ClientMessageType::CAMEBACK)
        ComeBack(playerId);
    else
        game_->ReceiveMessage(playerId, message);
}

void Match::Resume(const QString& playerId)
{
    Seat& seat = seats_.at(playerId);
    GameState state = game_->CreateGameState(playerId);
    // The time of the player on turn, who need not be the one resuming.
    if (state.currentState == State::TILE_PLAY)
        state.elapsedTime = static_cast<double>((clock_->Now() - seats_.at(state.playerOnTurn).turnBegan).count());
    state.timebankLeft = static_cast<double>(BankLeft(seat).count());
    // The state is message 1 of the new stream, so the next delivery is number 2.
    seat.lastMessage = 1;
    Send(playerId, {1, static_cast<int>(ServerMessageType::STATE), Base::ToJson(StateData{state})});
}

void Match::Abandon(const QString& playerId)
{
    Seat& seat = seats_.at(playerId);
    if (std::exchange(seat.hasLeft, true))
        return;
    seat.timer.Dispose();
    // Before the start, Start does this; for a player who is away, a bot plays already.
    if (game_->SendMessage && !seat.isAway)
        game_->ReplaceByBot(playerId, 0);
}

void Match::Stop()
{
    for (auto& [playerId, seat] : seats_)
        seat.timer.Dispose();
    game_.reset();
}

}  // namespace Norvane::Standin
