/*
 * Finds out whether the player still has a room or a duel from before. Find prepares the play
 * service for the first configured game and asks once through Ask, which hands custom rooms with
 * tables to LookAtDuel. A rejection means there is nothing to go back to; another failure lets the
 * player into the lobby and leaves AskAgain asking in the background. The game's id is shared
 * state: Find sets it before Reset and Ask use it.
 */
#include "domain/main/RunningRoom.h"

#include "base/json/EnumUtils.h"
#include "base/log/Log.h"
#include "base/time/Clock.h"
#include "domain/config/IConfigRepository.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClient.h"
#include "domain/gamesetup/room/IClientGameRoom.h"
#include "domain/gamesetup/room/RoomExceptions.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <algorithm>

namespace Norvane::Domain::Main {

using GameSetup::Player::Seat;
using GameSetup::Room::ERoomState;
using GameSetup::Room::RoomType;

namespace {

// The first pause before asking again; it doubles after each failure.
constexpr Base::Milliseconds untilNextQuestion{5000};
// The ceiling for the doubling pause.
constexpr Base::Milliseconds longestWait{60000};

}  // namespace

RunningRoom::RunningRoom(std::shared_ptr<GameSetup::GamesPlayClient::IGamesPlayClientService> play,
                         std::shared_ptr<Users::ICurrentUserDataRepository> user,
                         std::shared_ptr<Config::IConfigRepository> config, std::shared_ptr<Base::Clock> clock)
    : play_(std::move(play)), user_(std::move(user)), config_(std::move(config)), clock_(std::move(clock))
{
}

Base::Task<RunningRoom::Found> RunningRoom::Find()
{
    const auto& games = config_->Content().games.list;
    // Checked before front(), which must not be called on an empty list. This throw stands outside
    // the try below, so it reaches the caller.
    if (games.empty())
        throw Base::ApplicationException(QStringLiteral("the server has no game"));
    game_ = games.front().id;
    Reset();
    Found found;
    try {
        found = co_await Ask();
    } catch (const GameSetup::Room::RoomConnectionRejectedException&) {
        Base::Log::Info(QStringLiteral("the last room does not take the player back"));
        // Returns the play service to its starting state after the refused attempt. What was found
        // stays empty, which sends the player on to the lobby.
        Reset();
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("a running room may be there, unasked: ") + error.Message());
        Reset();
        // Started and not awaited, so Find can answer at once with nothing found.
        AskAgain().Forget();
    }
    co_return found;
}

void RunningRoom::Reset() { play_->Initialize(user_->UserId(), game_); }

Base::Task<RunningRoom::Found> RunningRoom::Ask()
{
    const GameSetup::Game::CurrentPlayState state = co_await play_->ConnectAndHandlePlayerState(game_);
    const auto client = play_->CurrentPlayClient();
    // There may be no client, or a client without a room; both end as a null room, which the
    // checks below allow for.
    const auto room = client ? client->CurrentRoom() : nullptr;
    // The check for tables is what lets LookAtDuel call back() on them.
    if (room && room->GetModel().settings.type == RoomType::Custom && !room->GetModel().tables.empty())
        co_return co_await LookAtDuel(room->GetModel());
    Found found;
    // Having a room is not enough: the server's state must also name a current room, and the game
    // must be the one asked about.
    found.isInRoom = room && !state.currentRoomId.isEmpty() && state.gameName == game_;
    co_return found;
}

// Works on its own copy of the model, so the reference to the seats stays valid across the await
// at the end.
Base::Task<RunningRoom::Found> RunningRoom::LookAtDuel(GameSetup::Room::RoomModel model)
{
    Found found;
    const std::vector<Seat>& seats = model.tables.back().seats;
    const auto isTaken = [](const Seat& seat) { return seat.player.has_value(); };
    const bool isFull = std::all_of(seats.begin(), seats.end(), isTaken);
    // Looks from the second seat on, for someone seated or expected. The min keeps the start
    // within range when there are no seats.
    const bool hasGuest = std::any_of(seats.begin() + std::min<std::ptrdiff_t>(1, std::ssize(seats)), seats.end(),
                                      [](const Seat& seat) { return seat.player || seat.reserved; });
    // A full table is a running room. One with a free seat counts only during a rematch: with the
    // first seat taken and the second merely reserved, Rematch gives a room, and another state
    // goes on to the duel below.
    found.isInRoom = isFull || (hasGuest && model.state == ERoomState::Rematch);
    if (found.isInRoom)
        co_return found;

    const QString me = user_->UserId();
    // The host is the one who sits in a seat that is not reserved as well.
    const bool isHost = std::any_of(seats.begin(), seats.end(), [&me](const Seat& seat) {
        return seat.player && !seat.reserved && seat.player->id == me;
    });
    for (const Seat& seat : seats) {
        const auto& other = isHost ? seat.reserved : seat.player;
        if (!other || other->id == me)
            continue;
        found.duel.emplace();
        found.duel->playerData.name = other->profile.username;
        found.duel->playerData.id = other->id;
        found.duel->playerData.avatar = other->profile.avatar;
        found.duel->playerData.level = other->profile.level;
        found.duel->gameMode = Base::EnumUtils::StringToEnum<GameSettings::GameModeEnum>(model.settings.game.mode);
        found.duel->iAmHost = isHost;
        found.duel->betAmount = model.settings.transactions.bet;
    }
    if (found.duel)
        co_return found;
    Base::Log::Info(QStringLiteral("the last duel has nobody to play against"));
    // Leaves the deserted room and reports nothing found, so the player goes to the lobby.
    co_await play_->LeaveRoom({});
    co_return found;
}

Base::Task<> RunningRoom::AskAgain()
{
    // Pauses of 5, 10, 20 and 40 seconds, then 60 each time, as 80 is cut to the ceiling. The wait
    // comes first because Find has only just failed.
    for (Base::Milliseconds wait = untilNextQuestion;; wait = std::min(wait * 2, longestWait)) {
        co_await clock_->Delay(wait);
        const auto client = play_->CurrentPlayClient();
        // A client that is no longer idle means play has begun in the meantime, so the asking
        // stops.
        if (client && client->CurrentState() != GameSetup::GamesPlayClient::EGameClientState::Idle)
            co_return;
        try {
            const Found found = co_await Ask();
            // He is in the lobby by now. In a duel that waits he could search for no other match.
            if (found.duel)
                co_await play_->LeaveRoom({});
            // One answer is enough. Should leaving the duel fail, this line is not reached, and
            // the loop waits and asks again.
            co_return;
        } catch (const GameSetup::Room::RoomConnectionRejectedException&) {
            // A rejection is final here as in Find: the play service is set back and the asking
            // ends.
            Reset();
            co_return;
        } catch (const Base::Exception& error) {
            Base::Log::Info(QStringLiteral("still unasked: ") + error.Message());
        }
    }
}

}  // namespace Norvane::Domain::Main
