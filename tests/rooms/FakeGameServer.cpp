/*
 * Plays the server's side of searches, rooms and two-seat matches in memory, timed by the clock
 * passed in. Events that come in on a room's namespace go to that room, the rest are taken as
 * game-wide commands. Commands change the room's model, while the coroutine RunRoom polls it and
 * leads the room from waiting through ready, play and rematch to its end. The last table in the
 * model is the current one, so seats are looked up there. EndRoom sets a flag that RunRoom, Wait
 * and PlayMatch check after their delays.
 */
#include "rooms/FakeGameServer.h"

#include "base/json/Serialization.h"
#include "domain/gamesetup/activeroomprotocol/CommandArgs.h"
#include "domain/gamesetup/createroomprotocol/CreateRoomArgs.h"
#include "domain/matchmaking/InviteReceivedArgs.h"

#include <algorithm>

namespace Norvane::Tests {

using namespace Domain::GameSetup;
using Domain::GameSetup::Room::ERoomState;
using Domain::GameSetup::Room::RoomDestroyReason;
using Domain::GameSetup::Room::RoomType;
using Table::ETableState;
using namespace Qt::StringLiterals;
namespace Vantrel = Games::Tessellar::Vantrel;

namespace {

// Wait and PlayMatch look at the room in these steps, so a change may be noticed up to 50 ms late.
constexpr Base::Milliseconds poll{50};

Player::PlayerModel MakePlayer(const QString& id, bool isBot)
{
    Player::PlayerModel player;
    player.id = id;
    player.isBot = isBot;
    player.profile.id = id;
    player.profile.username = id;
    return player;
}

// Refusals and plain acknowledgements both pass {} as data; only the status tells them apart.
Base::JsonValue Answer(const QString& status, const Base::JsonValue& data)
{
    return Base::Json{{"status", status.toStdString()}, {"data", data.Get()}};
}

/// Whoever sits there or will; one who is only invited does not count.
const Player::PlayerModel* Holder(const Player::Seat& seat)
{
    if (seat.player)
        return &*seat.player;
    // An invitation is stored as a reservation in the Waiting state, so its seat has no holder
    // until the invited player joins. The pointer leads into the seat and goes stale when the seat
    // is reset.
    return seat.reserved && seat.reserved->state != Player::EPlayerState::Waiting ? &*seat.reserved : nullptr;
}

bool Sits(const Player::Seat& seat, const QString& playerId)
{
    const Player::PlayerModel* holder = Holder(seat);
    return holder && holder->id == playerId;
}

// Reserved seats do not count, so a table fresh from AddTable has no humans until they are seated
// by rematch or rjoin.
std::vector<QString> HumansAt(const Table::TableModel& table)
{
    std::vector<QString> humans;
    for (const auto& seat : table.seats) {
        if (seat.player && !seat.player->isBot)
            humans.push_back(seat.player->id);
    }
    return humans;
}

// True for an empty list, so a wait on it ends at once when no human is seated.
bool AreAllIn(const std::vector<QString>& players, const std::set<QString>& set)
{
    return std::all_of(players.begin(), players.end(), [&](const QString& id) { return set.contains(id); });
}

}  // namespace

// One generator serves both Misbehaves and the matches, so an extra command can shift the random
// numbers that later matches get.
FakeGameServer::FakeGameServer(std::shared_ptr<Base::Clock> clock, int seed)
    : clock_(std::move(clock)), random_(std::make_shared<Base::Random>(static_cast<quint32>(seed)))
{
}

std::shared_ptr<FakeConnection> FakeGameServer::Connect(const QString& playerId)
{
    const auto connection = std::make_shared<FakeConnection>(clock_, *this, playerId);
    // Only a weak reference is kept: the caller owns the connection, and a later Connect for the
    // same player takes over the entry.
    connections_[playerId] = connection;
    return connection;
}

// Returns a copy, so a caller can end rooms while going through the result.
std::vector<std::shared_ptr<FakeGameServer::Room>> FakeGameServer::Rooms() const
{
    std::vector<std::shared_ptr<Room>> rooms;
    for (const auto& [id, room] : rooms_)
        rooms.push_back(room);
    return rooms;
}

std::shared_ptr<FakeGameServer::Room> FakeGameServer::RoomOf(const QString& playerId) const
{
    for (const auto& [id, room] : rooms_) {
        const auto& seats = room->model.tables.back().seats;
        if (std::any_of(seats.begin(), seats.end(), [&](const auto& seat) { return Sits(seat, playerId); }))
            return room;
    }
    return nullptr;
}

int FakeGameServer::Received(const QString& eventName) const
{
    const auto count = received_.find(eventName);
    return count == received_.end() ? 0 : count->second;
}

// Tells whether a command fails and with which status; an empty status asks the caller to stay
// silent. Refusals queued by Refuse are used up first, in order, one per command.
bool FakeGameServer::Misbehaves(const QString& eventName, QString& status)
{
    if (auto& refusals = refusals_[eventName]; !refusals.empty()) {
        status = refusals.front();
        refusals.erase(refusals.begin());
        return true;
    }
    // Both draws must hit: with troublePercent at 20, that is 20% times 1/4, or about 5 in 100
    // commands.
    if (random_->Next(100) >= troublePercent || random_->Next(4) != 0)
        return false;
    static const std::vector<QString> statuses{
        {}, "eGeneric"_L1, "eStateMissmatch"_L1, "eDuplicated"_L1, "eOperation"_L1};
    status = statuses[static_cast<std::size_t>(random_->Next(static_cast<int>(statuses.size())))];
    return true;
}

void FakeGameServer::OnOpened(FakeConnection& connection, FakeNamespace& nsp)
{
    // The flag is spent on the next namespace to open, which then hears nothing, not even
    // connect.ok.
    if (std::exchange(losesHandshake, false))
        return;
    nsp.Send("connect.ok"_L1);
    if (nsp.Name() == "/"_L1 || nsp.Name() == QLatin1Char('/') + QLatin1StringView(gameName))
        return;
    // A room's namespace is its id after a slash: /room-3 gives room-3.
    const auto room = rooms_.find(nsp.Name().mid(1));
    QString status;
    // Refusals queued under the name connect apply here. The status is dropped, so even an empty
    // one leads to rconn.rej.
    if (room == rooms_.end() || Misbehaves("connect"_L1, status)) {
        nsp.Send("rconn.rej"_L1);
        return;
    }
    // From here on the player gets the room's updates, and an absence timer still running will
    // find him present.
    room->second->lines[connection.PlayerId()] = &nsp;
    nsp.Send("rconn.ok"_L1, Base::ToJson(room->second->model));
}

void FakeGameServer::OnClosed(FakeConnection& connection, FakeNamespace& nsp)
{
    const auto found = rooms_.find(nsp.Name().mid(1));
    if (found == rooms_.end())
        return;
    const auto room = found->second;
    room->lines.erase(connection.PlayerId());
    MissPlayer(room, connection.PlayerId()).Forget();
}

// Frees the seat of a player who stays away for absenceTime. Numbers tell absences apart: with
// 20000 ms, someone who drops at 0, returns at 5000 and drops again at 15000 is on absence 2 when
// the first timer fires at 20000, so only the second, at 35000, removes him. The arguments are
// copies because the coroutine outlives the caller's references.
Base::Task<> FakeGameServer::MissPlayer(std::shared_ptr<Room> room, QString playerId)
{
    const int absence = ++room->absences[playerId];
    co_await clock_->Delay(absenceTime);
    if (!room->lines.contains(playerId) && room->absences[playerId] == absence)
        RemovePlayer(room, playerId);
}

void FakeGameServer::OnEvent(FakeConnection& connection, FakeNamespace& nsp, const QString& eventName,
                             const Domain::SocketService::ISocketNamespace::Arguments& arguments, const Reply& reply)
{
    // Counted and stored before any refusal, so Received and Last also cover commands that fail.
    ++received_[eventName];
    const Base::JsonValue data = arguments.empty() ? Base::JsonValue() : arguments.back();
    last_[eventName] = data;
    const auto room = rooms_.find(nsp.Name().mid(1));
    if (room != rooms_.end())
        OnRoomEvent(connection, nsp, room->second, eventName, data);
    else
        OnGameEvent(connection, eventName, data, reply);
}

void FakeGameServer::OnGameEvent(FakeConnection& connection, const QString& eventName, const Base::JsonValue& data,
                                 const Reply& reply)
{
    const QString& playerId = connection.PlayerId();
    // Gets no answer and cannot be refused. Raising the number makes a FindRoom that is still
    // waiting stale.
    if (eventName == "rcancel"_L1) {
        ++searches_[playerId];
        return;
    }
    QString status;
    if (Misbehaves(eventName, status)) {
        if (!status.isEmpty())
            reply(Answer(status, {}));
        return;
    }
    if (eventName == "rsrch"_L1) {
        // The old seat is given up first, or RoomOf could go on finding the former room.
        if (const auto former = RoomOf(playerId))
            RemovePlayer(former, playerId);
        // This only confirms the search; the room itself follows in rfound after searchTime.
        reply(Answer("ok"_L1, Base::Json{{"poolId", "pool.found"}, {"poolStats", Base::ParseJson(poolStats).Get()}}));
        FindRoom(playerId, ++searches_[playerId]).Forget();
    } else if (eventName == "getst"_L1) {
        Game::CurrentPlayState state;
        if (const auto room = RoomOf(playerId)) {
            state.currentRoomId = room->model.id;
            state.currentRoomType = room->model.settings.type;
            state.gameName = QLatin1StringView(gameName);
            state.hostId = room->host;
        }
        reply(Answer("ok"_L1, Base::ToJson(state)));
    } else if (eventName == "rcrt.cus"_L1) {
        if (const auto former = RoomOf(playerId))
            RemovePlayer(former, playerId);
        const auto room = MakeRoom(playerId, Base::FromJson<ActiveRoomProtocol::CreateRoomArgs>(data).roomType);
        reply(Answer("ok"_L1, Base::ToJson(room->model)));
    }
}

// Makes a room only for the player's latest search: if rsrch took number 1 and rcancel raised it
// to 2, the call waiting with 1 finds a mismatch and stops. It also stops when the connection is
// gone or down.
Base::Task<> FakeGameServer::FindRoom(QString playerId, int search)
{
    co_await clock_->Delay(searchTime);
    const auto connection = connections_[playerId].lock();
    if (!findsRooms || searches_[playerId] != search || !connection || !connection->IsUp())
        co_return;
    if (const auto line = connection->Find(QLatin1StringView(gameName))) {
        const auto room = MakeRoom(playerId, RoomType::Matchmaking);
        line->Send("rfound"_L1, Base::ToJson(room->model));
    }
}

// Seat 0 is only held for the player, who takes it with rjoin.
std::shared_ptr<FakeGameServer::Room> FakeGameServer::MakeRoom(const QString& playerId, RoomType type)
{
    const auto room = std::make_shared<Room>();
    room->model.id = QStringLiteral("room-%1").arg(nextId_++);
    room->model.settings.type = type;
    room->model.state = ERoomState::Waiting;
    room->host = playerId;
    // Needs the id and type set above, as it copies both into the table's game info.
    AddTable(*room);
    room->model.tables.back().seats[0].reserved = MakePlayer(playerId, false);
    rooms_.emplace(room->model.id, room);
    if (runsRooms)
        RunRoom(room).Forget();
    // The player counts as absent from the start, so one who never opens the room's namespace
    // loses the seat after absenceTime.
    MissPlayer(room, playerId).Forget();
    return room;
}

/// Whoever plays at the last table has a seat held at the new one.
void FakeGameServer::AddTable(Room& room)
{
    Table::TableModel table;
    // Rooms and tables share one counter: the first room is room-1 and its table is table-2.
    table.id = QStringLiteral("table-%1").arg(nextId_++);
    table.seats.resize(2);
    for (std::size_t i = 0; i < table.seats.size(); ++i) {
        table.seats[i].id = static_cast<int>(i);
        if (!room.model.tables.empty())
            table.seats[i].reserved = room.model.tables.back().seats[i].player;
    }
    table.gameInfo.gameId = table.id;
    table.gameInfo.roomType = room.model.settings.type;
    table.gameInfo.roomId = room.model.id;
    auto& configuration = table.gameInfo.configuration;
    configuration.mode = "draw"_L1;
    configuration.players.count = 2;
    configuration.players.perTeam = 1;
    configuration.matchPoints = 1;
    configuration.gamePoints = gamePoints;
    configuration.tilesToDeal = 7;
    configuration.moveDirection = "ccw"_L1;
    configuration.firstTileRule = "any_tile"_L1;
    configuration.botDifficulty = "normal"_L1;
    // This can move the tables in memory, so no reference to an earlier one may be kept across the
    // call.
    room.model.tables.push_back(table);
}

void FakeGameServer::OnRoomEvent(FakeConnection& connection, FakeNamespace& nsp, std::shared_ptr<Room> room,
                                 const QString& eventName, const Base::JsonValue& data)
{
    const QString& playerId = connection.PlayerId();
    // Messages without a cid are chat or play; they get no answer and cannot be refused. Play
    // messages are dropped when no match is running.
    if (!data.Get().is_object() || !data.Get().contains("cid")) {
        if (eventName == "clmsg.in"_L1) {
            for (const auto& [id, line] : room->lines)
                line->Send("clmsg.out"_L1, data);
        } else if (eventName == "gmsg.in"_L1 && room->match) {
            const auto message = Base::FromJson<Domain::Domino::ClientMessage>(data);
            if (message.type == Domain::Domino::ClientMessageType::CAMEBACK)
                room->match->GiveSeatBack(playerId);
            else
                room->match->ReceiveMessage(playerId, message);
        }
        return;
    }
    // The answer is an event named by the command's number: cid 12 is answered on event "12".
    const QString answerEvent = QString::number(data.Get()["cid"].get<int>());
    QString status;
    // Comes before the branches below, so a refused command leaves the room as it was.
    if (Misbehaves(eventName, status)) {
        if (!status.isEmpty())
            nsp.Send(answerEvent, Answer(status, {}));
        return;
    }
    Table::TableModel& table = room->model.tables.back();
    if (eventName == "rjoin"_L1) {
        const auto args = Base::FromJson<ActiveRoomProtocol::JoinRoomArgs>(data);
        // Throws for a seat id other than 0 or 1; a negative one becomes huge in the cast.
        auto& seat = table.seats.at(static_cast<std::size_t>(args.seatId));
        seat.player = MakePlayer(playerId, false);
        seat.reserved.reset();
    } else if (eventName == "rrdy"_L1) {
        room->ready.insert(playerId);
        // Ready during a match means that a player has come back: he regains his seat and is sent
        // the present state.
        if (room->match) {
            room->match->GiveSeatBack(playerId);
            room->match->SendState(playerId);
        }
    } else if (eventName == "rleav"_L1) {
        // Answered before RemovePlayer drops the line and perhaps ends the room. The return skips
        // the general answer below.
        nsp.Send(answerEvent, Answer("ok"_L1, {}));
        RemovePlayer(room, playerId);
        return;
    } else if (eventName == "rematch"_L1) {
        room->wantsRematch.insert(playerId);
        // Bots never ask for a rematch, so a human's request seats them too: with A and bot0
        // reserved, A's command fills both seats.
        for (auto& seat : table.seats) {
            if (seat.reserved && (seat.reserved->isBot || seat.reserved->id == playerId))
                seat.player = std::exchange(seat.reserved, std::nullopt);
        }
    } else if (eventName == "rinv"_L1) {
        const auto args = Base::FromJson<ActiveRoomProtocol::InvitePlayerArgs>(data);
        table.seats.at(static_cast<std::size_t>(args.seatId)).reserved = MakePlayer(args.playerId, false);
        // The seat is not held by anyone in this state, yet the reservation keeps RunRoom from
        // giving it to a bot.
        table.seats.at(static_cast<std::size_t>(args.seatId)).reserved->state = Player::EPlayerState::Waiting;
        Domain::Matchmaking::InviteReceivedArgs invitation;
        invitation.roomId = room->model.id;
        invitation.roomType = room->model.settings.type;
        invitation.tableId = table.id;
        invitation.seatId = args.seatId;
        invitation.gameName = QLatin1StringView(gameName);
        // The invitation goes to the root namespace, and a player who is not connected there is
        // simply not told.
        if (const auto invited = connections_[args.playerId].lock(); invited && invited->Find("/"_L1))
            invited->Find("/"_L1)->Send("rinvrec"_L1, Base::ToJson(invitation));
    } else if (eventName == "rcinv"_L1) {
        const auto args = Base::FromJson<ActiveRoomProtocol::InviteCancelArgs>(data);
        table.seats.at(static_cast<std::size_t>(args.seatId)).reserved.reset();
    }
    // Only a join is answered with the room. Names not handled above get a plain ok.
    if (eventName == "rjoin"_L1)
        AnswerJoin(nsp.shared_from_this(), answerEvent, Answer("ok"_L1, Base::ToJson(room->model))).Forget();
    else
        nsp.Send(answerEvent, Answer("ok"_L1, {}));
}

// The answer is built before the delay, so it shows the room as it was at the join, and later
// updates can overtake it. The shared pointer keeps the namespace alive meanwhile.
Base::Task<> FakeGameServer::AnswerJoin(std::shared_ptr<FakeNamespace> line, QString answerEvent,
                                        Base::JsonValue answer)
{
    if (joinAnswerTime > Base::Milliseconds(0))
        co_await clock_->Delay(joinAnswerTime);
    line->Send(answerEvent, answer);
}

// Clears seat and reservation alike. Bots and open invitations do not keep a room alive once no
// human holds a seat.
void FakeGameServer::RemovePlayer(std::shared_ptr<Room> room, const QString& playerId)
{
    if (room->ended)
        return;
    bool humansLeft = false;
    for (auto& seat : room->model.tables.back().seats) {
        if (Sits(seat, playerId)) {
            seat.player.reset();
            seat.reserved.reset();
        }
        humansLeft |= Holder(seat) && !Holder(seat)->isBot;
    }
    // The line is erased only after this, so the last one to leave still gets rdst.
    if (!humansLeft)
        EndRoom(room, RoomDestroyReason::RoomNoActivePlayers);
    room->lines.erase(playerId);
}

void FakeGameServer::EndRoom(std::shared_ptr<Room> room, RoomDestroyReason reason)
{
    if (std::exchange(room->ended, true))
        return;
    // Done before the sends: if a namespace closes during them, OnClosed finds no room and leaves
    // the lines alone while they are gone through.
    rooms_.erase(room->model.id);
    for (const auto& [id, line] : room->lines)
        line->Send("rdst"_L1, Base::Json{{"reason", Base::EnumUtils::EnumToString(reason).toStdString()}});
}

void FakeGameServer::SendRoomUpdate(Room& room) const
{
    for (const auto& [id, line] : room.lines)
        line->Send("rupd"_L1, Base::ToJson(room.model));
}

void FakeGameServer::SendTableUpdate(Room& room) const
{
    for (const auto& [id, line] : room.lines)
        line->Send("mygupd"_L1, Base::ToJson(room.model.tables.back()));
}

/// Whether the condition came true in time, in a room that still stands.
Base::Task<bool> FakeGameServer::Wait(std::shared_ptr<Room> room, std::function<bool()> condition,
                                      Base::Milliseconds limit)
{
    const Base::Milliseconds end = clock_->Now() + limit;
    while (!room->ended && !condition() && clock_->Now() < end)
        co_await clock_->Delay(poll);
    // Asked once more, so a condition that came true during the last step counts even if time is
    // up.
    co_return !room->ended && condition();
}

Base::Task<> FakeGameServer::PlayMatch(std::shared_ptr<Room> room)
{
    Table::GameInfo& info = room->model.tables.back().gameInfo;
    room->match = std::make_unique<Vantrel::Domino>(info, clock_, random_);
    Vantrel::Domino& match = *room->match;
    // Holds the address of the lines, not the shared pointer: the room owns the match, so the room
    // would keep itself alive.
    match.SendMessage = [lines = &room->lines](const QString& playerId, const Domain::Domino::ServerMessage& message) {
        if (const auto line = lines->find(playerId); line != lines->end())
            line->second->Send("gmsg.out"_L1, Base::ToJson(message));
    };
    match.StartGame();
    // Fixed for the whole match, so the turns of someone who leaves are still timed and pass to a
    // bot.
    const std::vector<QString> players = HumansAt(room->model.tables.back());
    std::map<QString, Base::Milliseconds> waitingSince;
    while (!room->ended && !match.HasEnded()) {
        co_await clock_->Delay(poll);
        for (const QString& player : players) {
            // The time at which the wait was first seen is kept by emplace. With turnTime 15000
            // and steps of 50, the bot takes over after 15050 ms, the first step above the limit.
            if (!match.IsWaitingFor(player))
                waitingSince.erase(player);
            else if (clock_->Now() - waitingSince.emplace(player, clock_->Now()).first->second > turnTime)
                match.ReplaceByBot(player, 0);
        }
    }
    room->match.reset();
}

// The shared pointer held here keeps the room alive, so the conditions below can do with a plain
// reference.
Base::Task<> FakeGameServer::RunRoom(std::shared_ptr<Room> room)
{
    // Looks the table up anew at each use, because AddTable changes which one is last and can move
    // the others.
    const auto table = [](Room& of) -> Table::TableModel& { return of.model.tables.back(); };
    const bool fill = autoFill && room->model.settings.type == RoomType::Matchmaking;
    // With fill, {reserved for A, free} is not complete but {A, free} is, and a bot then gets the
    // free seat. Without it both seats need a player.
    const std::function<bool()> isComplete = [&room = *room, fill] {
        const auto& seats = room.model.tables.back().seats;
        return std::all_of(seats.begin(), seats.end(),
                           [fill](const Player::Seat& seat) { return seat.player || (fill && !seat.reserved); });
    };
    const bool complete = co_await Wait(room, isComplete, waitingTime);
    if (!complete) {
        EndRoom(room, RoomDestroyReason::WaitingTimeout);
        co_return;
    }
    for (auto& seat : table(*room).seats) {
        if (!seat.player)
            seat.player = MakePlayer(QStringLiteral("bot0"), true);
    }
    while (!room->ended) {
        // Cleared before the updates go out, so an rrdy sent in reply to them is not lost.
        room->ready.clear();
        table(*room).gameInfo.teams.clear();
        // One team per seat. A seat left empty still gets a name here but no player.
        for (const auto& seat : table(*room).seats)
            table(*room).gameInfo.teams.push_back({seat.player ? seat.player->id : QStringLiteral("bot1")});
        table(*room).state = ETableState::Ready;
        room->model.state = ERoomState::Ready;
        SendRoomUpdate(*room);
        SendTableUpdate(*room);
        // Reads the seats at each poll, so someone who leaves no longer holds up the start.
        const std::function<bool()> areReady = [&room = *room] {
            return AreAllIn(HumansAt(room.model.tables.back()), room.ready);
        };
        const bool ready = co_await Wait(room, areReady, Base::Milliseconds(60000));
        if (!ready) {
            EndRoom(room, RoomDestroyReason::RoomNoActivePlayers);
            co_return;
        }
        table(*room).state = ETableState::Gameplay;
        SendTableUpdate(*room);
        co_await PlayMatch(room);
        if (room->ended)
            co_return;
        table(*room).state = ETableState::Ended;
        // The humans still seated win, whatever the score.
        table(*room).gameResult.emplace().winners = HumansAt(table(*room));
        ++matchesEnded;
        SendTableUpdate(*room);
        co_await clock_->Delay(Base::Milliseconds(300));
        if (room->ended)
            break;
        room->wantsRematch.clear();
        AddTable(*room);
        room->model.state = ERoomState::Rematch;
        SendRoomUpdate(*room);
        // Taken from the table just played: the new one has only reservations, and its empty list
        // would count as agreed at once. The list is fixed, so one who leaves now without asking
        // prevents the rematch.
        const auto players = HumansAt(*std::prev(room->model.tables.end(), 2));
        const std::function<bool()> wantMore = [&room = *room, players] {
            return AreAllIn(players, room.wantsRematch);
        };
        const bool again = co_await Wait(room, wantMore, Base::Milliseconds(8000));
        if (!again)
            break;
    }
    // Also reached when the room has ended on the way; EndRoom below then returns at once.
    room->model.state = ERoomState::Finalize;
    SendRoomUpdate(*room);
    co_await clock_->Delay(Base::Milliseconds(1000));
    EndRoom(room, RoomDestroyReason::RoomNoActivePlayers);
}

}  // namespace Norvane::Tests
