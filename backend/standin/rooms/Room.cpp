/*
 * Takes a room from its first seats through a match and perhaps a rematch to its end. OnEvent
 * passes players' events to their handlers, and phase_ decides what these may do; After schedules
 * the step that follows by itself. model_ is what clients are shown, members_ holds the people who
 * have joined, and lines_ their connections, which may come and go without costing a seat.
 * Neighbours sit in the seats as bots and are no members, so bets, rewards and readiness pass them
 * by. The bets are taken when a table begins, not when somebody joins.
 */
#include "standin/rooms/Room.h"

#include "base/json/Serialization.h"
#include "domain/messages/InGameMessage.h"
#include "standin/Backend.h"

#include <algorithm>

namespace Norvane::Standin {

using Domain::GameSetup::Game::GameSettings;
using Domain::GameSetup::Player::EPlayerState;
using Domain::GameSetup::Player::PlayerModel;
using Domain::GameSetup::Room::ERoomState;
using Domain::GameSetup::Room::RoomType;
using Domain::GameSetup::Table::ETableState;
using Domain::GameSetup::Table::GameResult;
using Domain::GameSetup::Table::GameSummary;

namespace {

// Shared by inviting and cancelling; the latter reads only the seat.
struct SeatArgs {
    QString tableId;
    int seatId = 0;
    QString playerId;
    NORVANE_RECORD(SeatArgs, tableId, seatId, playerId)
};

// False for an empty seat, and for one that is merely reserved.
bool IsHuman(const Domain::GameSetup::Player::Seat& seat) { return seat.player && !seat.player->isBot; }

enum class Outcome { Won, Lost, Left };

// Keeps the totals and the mode's own numbers in step. Leaving counts as a game played and ends
// the streak like a loss: after three wins and a loss the current streak is 0 and the best still
// 3.
void Count(Account& account, const QString& mode, Outcome outcome)
{
    const bool isWinner = outcome == Outcome::Won;
    auto& total = account.stats.games.pellworth;
    auto& played = account.StatsIn(mode);
    // The first game in a mode creates its record.
    auto& inMode = played ? *played : played.emplace();
    ++total.gamesPlayed;
    ++inMode.gamesPlayed;
    total.gamesWon += isWinner;
    inMode.gamesWon += isWinner;
    total.gamesLeft += outcome == Outcome::Left;
    inMode.gamesLeft += outcome == Outcome::Left;
    inMode.currentWinStreak = isWinner ? inMode.currentWinStreak + 1 : 0;
    inMode.bestWinStreak = std::max(inMode.bestWinStreak, inMode.currentWinStreak);
}

/// He sits down by himself, and plays like any bot.
void TakeAsNeighbour(Domain::GameSetup::Player::Seat& seat)
{
    // Moves him from reserved to player and empties the former, so a seat does not hold both. The
    // seat has to be reserved when this is called.
    seat.player = std::exchange(seat.reserved, std::nullopt);
    seat.player->state = EPlayerState::Idle;
    seat.player->isBot = true;
}

}  // namespace

// The first id is the host's; the others take the seats in their order, so there may be no more
// ids than seats.
Room::Room(Backend& backend, const QString& id, const RoomSettings& settings, const QString& poolId,
           const std::vector<QString>& playerIds)
    : backend_(backend), host_(playerIds.front())
{
    model_.id = id;
    model_.settings = settings;
    model_.settings.timers.gameSummaryTimeout = backend.timers.summary;
    model_.state = ERoomState::Waiting;
    model_.poolId = poolId;
    // Has to come before the loop, which fills the seats of this table.
    AddTable();
    for (std::size_t i = 0; i < playerIds.size(); ++i) {
        const Account& account = *backend.accounts.Find(playerIds[i]);
        Seat& seat = CurrentTable().seats[i];
        // People keep a mere reservation until they join; neighbours sit down at once.
        seat.reserved = MakePlayer(account);
        if (account.isNeighbour)
            TakeAsNeighbour(seat);
    }
    StartWhenComplete();
}

bool Room::Seats(const QString& playerId) const
{
    // A reservation alone is not enough, and once the room is closing he counts as free again.
    return phase_ != Phase::Closing && !IsOver() && members_.contains(playerId);
}

// ---- lines

void Room::OnOpened(const std::shared_ptr<Line>& line)
{
    // A player who has left is turned away too, since FindSeat passes over inactive holders.
    if (IsOver() || !FindSeat(line->PlayerId())) {
        line->Send(QStringLiteral("rconn.rej"));
        return;
    }
    // A second line of the same player takes the place of the first.
    lines_[line->PlayerId()] = line;
    line->Send(QStringLiteral("rconn.ok"), Base::ToJson(model_));
}

void Room::OnClosed(const std::shared_ptr<Line>& line)
{
    // The close of a line that has been replaced must not remove the newer one. When it is the
    // current one, he stops being ready and gets no game messages until he says so again.
    const auto current = lines_.find(line->PlayerId());
    if (current == lines_.end() || current->second != line)
        return;
    lines_.erase(current);
    // His seat waits for him; his time runs on.
    if (const auto member = members_.find(line->PlayerId()); member != members_.end())
        member->second.isReady = false;
}

void Room::OnEvent(const Event& event)
{
    using Handler = void (Room::*)(const Event&);
    static const std::map<QString, Handler> handlers{
        {QStringLiteral("rjoin"), &Room::Join},
        {QStringLiteral("rrdy"), &Room::Ready},
        {QStringLiteral("rematch"), &Room::AskForRematch},
        {QStringLiteral("rleav"), &Room::Leave},
        {QStringLiteral("rinv"), &Room::Invite},
        {QStringLiteral("rcinv"), &Room::CancelInvitation},
        {QStringLiteral("gmsg.in"), &Room::Play},
        {QStringLiteral("clmsg.in"), &Room::Talk},
    };
    const auto handler = handlers.find(event.name);
    // Those not yet seated may join, or leave and so give up their reservation; everything else is
    // for members.
    const bool isMember = members_.contains(event.line->PlayerId());
    if (handler == handlers.end())
        event.Refuse(QStringLiteral("eOperation"));
    else if (!isMember && event.name != u"rjoin" && event.name != u"rleav")
        event.Refuse(QStringLiteral("eNotFound"));
    else
        (this->*handler->second)(event);
}

void Room::Send(const QString& playerId, const QString& eventName, const Base::JsonValue& data) const
{
    // Without a line the message is dropped. A player who comes back gets the room in OnOpened,
    // and the match through Resume.
    if (const auto line = lines_.find(playerId); line != lines_.end())
        line->second->Send(eventName, data);
}

void Room::SendToAll(const QString& eventName, const Base::JsonValue& data) const
{
    const auto lines = lines_;  // writing may show that one is gone
    for (const auto& [playerId, line] : lines)
        line->Send(eventName, data);
}

void Room::SendRoom() const { SendToAll(QStringLiteral("rupd"), Base::ToJson(model_)); }

void Room::SendTable() const { SendToAll(QStringLiteral("mygupd"), Base::ToJson(model_.tables.back())); }

void Room::After(int milliseconds, void (Room::*step)())
{
    timer_ = backend_.clock->After(Base::Milliseconds(milliseconds), [this, step] { (this->*step)(); });
}

// ---- seats

void Room::AddTable()
{
    const GameSettings& game = model_.settings.game;
    Table table;
    // The first table of room "r7" is "r7-1", the one for its rematch "r7-2".
    table.id = QStringLiteral("%1-%2").arg(model_.id).arg(model_.tables.size() + 1);
    table.settings = game;
    for (int i = 0; i < game.players.count; ++i) {
        // Seats 0 and 2 are team1, 1 and 3 team2, the same split by parity as in BeginTable.
        Seat seat{i, QStringLiteral("team%1").arg(i % 2 + 1), {}, {}};
        // For a rematch each player keeps his seat, but only as a reservation until he agrees.
        if (!model_.tables.empty())
            seat.reserved = CurrentTable().seats[static_cast<std::size_t>(i)].player;
        // The last match may have brought him a new level.
        if (const Account* account = seat.reserved ? backend_.accounts.Find(seat.reserved->id) : nullptr)
            seat.reserved->profile = account->TableProfile(backend_.NowSeconds());
        table.seats.push_back(seat);
    }
    table.gameInfo.gameId = table.id;
    table.gameInfo.roomId = model_.id;
    table.gameInfo.roomType = model_.settings.type;
    table.gameInfo.bet = model_.settings.transactions.bet;
    // The reward for first place is the only one the table knows.
    table.gameInfo.reward = model_.settings.transactions.placementRewards.Get(QStringLiteral("1")).amount;
    const Timers& timers = backend_.timers;
    table.gameInfo.configuration = {QStringLiteral("Domino"),
                                    {game.players.count, game.players.perTeam, {}},
                                    {timers.move, timers.gameEnd, timers.loading, timers.timeBank},
                                    game.xpTable,
                                    game.mode,
                                    game.matchPoints,
                                    game.gamePoints,
                                    game.tilesToDeal,
                                    game.moveDirection,
                                    game.firstTileRule,
                                    game.firstPlayerRule,
                                    QStringLiteral("normal")};
    // Added only now, because the loop above still reads the former table.
    model_.tables.push_back(std::move(table));
}

PlayerModel Room::MakePlayer(const Account& account) const
{
    PlayerModel player;
    player.id = account.id;
    player.profile = account.TableProfile(backend_.NowSeconds());
    player.customSettings = {model_.poolId,
                             model_.settings.presetId,
                             model_.settings.trackingId,
                             model_.settings.transactions,
                             model_.settings.leaderboard,
                             1};
    return player;
}

// Finds him whether he sits or is only expected. Who has left during or after a match stays in his
// seat as inactive and is not found.
Room::Seat* Room::FindSeat(const QString& playerId)
{
    for (Seat& seat : CurrentTable().seats) {
        const auto& holder = seat.player ? seat.player : seat.reserved;
        if (holder && holder->id == playerId && holder->state != EPlayerState::Inactive)
            return &seat;
    }
    return nullptr;
}

template <class Predicate>
bool Room::AreAllMembers(Predicate predicate) const
{
    // True when there are no members at all, so StartMatch treats an empty room like one where
    // nobody is ready.
    return std::all_of(members_.begin(), members_.end(),
                       [&predicate](const auto& entry) { return predicate(entry.second); });
}

void Room::Join(const Event& event)
{
    const QString& playerId = event.line->PlayerId();
    Seat* seat = FindSeat(playerId);
    const Account* account = backend_.accounts.Find(playerId);
    if (!seat || !account) {
        event.Refuse(QStringLiteral("eNotFound"));
        return;
    }
    // Who sits already skips the checks and simply gets the room again, whatever the phase.
    if (!seat->player) {
        // The chips are only checked here; BeginTable takes them.
        if (phase_ != Phase::Gathering || account->wallet.chips < model_.settings.transactions.bet) {
            event.Refuse(phase_ != Phase::Gathering ? QStringLiteral("eStateMissmatch") : QStringLiteral("eOperation"));
            return;
        }
        seat->player = std::exchange(seat->reserved, std::nullopt);
        seat->player->state = EPlayerState::Idle;
        // Creates his entry, not yet ready, which makes him a member.
        members_[playerId];
    }
    event.Answer(Base::ToJson(model_));
    SendRoom();
    StartWhenComplete();
}

void Room::StartWhenComplete()
{
    // Called after each change of seats while people gather, to choose the next step anew.
    if (phase_ != Phase::Gathering)
        return;
    const bool isDuel = model_.settings.type == RoomType::Custom;
    const auto& seats = CurrentTable().seats;
    // A duel needs a player in each seat. Elsewhere an empty seat does no harm, as BeginTable
    // finds somebody for it, and only a reservation holds the start back: one player and three
    // empty seats may begin, one player and one reserved seat must wait.
    const bool isComplete = std::all_of(
        seats.begin(), seats.end(), [isDuel](const Seat& seat) { return seat.player || (!isDuel && !seat.reserved); });
    if (isComplete)
        After(backend_.timers.start, &Room::BeginTable);
    else
        After(isDuel ? backend_.timers.invitation : backend_.timers.waiting, &Room::StartWithThoseHere);
}

void Room::StartWithThoseHere()
{
    // A duel does not go on without the invited guest, and a room without members has nobody to
    // play for.
    if (members_.empty() || model_.settings.type == RoomType::Custom) {
        Destroy(RoomDestroyReason::WaitingTimeout);
        return;
    }
    // Those who did not come lose their place; BeginTable gives it to a neighbour.
    for (Seat& seat : CurrentTable().seats)
        seat.reserved.reset();
    BeginTable();
}

// ---- a match

const Account& Room::MeetSomebody() const
{
    // Both the seated and the expected are passed on, so that Meet does not choose somebody twice.
    std::vector<QString> seated;
    for (const Seat& seat : model_.tables.back().seats) {
        if (const auto& holder = seat.player ? seat.player : seat.reserved)
            seated.push_back(holder->id);
    }
    // Level and blocked people are those of the first member, so there has to be one.
    return backend_.town.Meet(*backend_.accounts.Find(members_.begin()->first), seated);
}

void Room::BeginTable()
{
    Table& table = CurrentTable();
    table.gameInfo.teams.assign(2, {});
    for (Seat& seat : table.seats) {
        // An empty seat gets company. Whoever is still only reserved then sits down as a bot,
        // which is also how the bots of the last match come into the rematch.
        if (!seat.player && !seat.reserved)
            seat.reserved = MakePlayer(MeetSomebody());
        if (!seat.player)
            TakeAsNeighbour(seat);
        // Has to follow the filling of the seat, since each seat must have a player by now.
        table.gameInfo.teams[static_cast<std::size_t>(seat.id % 2)].push_back(seat.player->id);
    }
    // Clears readiness and the wish for a rematch, so that everybody has to report ready for this
    // table.
    for (auto& [playerId, member] : members_)
        member = {};
    // From here until the match ends the stakes are out of the players' wallets; ReturnBets goes
    // by the phase set next.
    MoveBets(-1);
    phase_ = Phase::Loading;
    table.state = ETableState::Ready;
    model_.state = ERoomState::Ready;
    SendRoom();
    SendTable();
    After(backend_.timers.loading, &Room::StartMatch);
}

/// From the players, or back to them.
void Room::MoveBets(int sign)
{
    // Only members pay, and only they get anything back: with a bet of 500, -1 takes 500 from each
    // and 1 returns it.
    for (const auto& [playerId, member] : members_)
        backend_.ledger.AddChips(*backend_.accounts.Find(playerId), sign * model_.settings.transactions.bet);
}

void Room::ReturnBets()
{
    // Whoever has begun to play in a tournament has entered it for its whole time.
    const bool isEntry = model_.settings.type == RoomType::PromoTournament;
    // While loading, every kind of room gives the bets back; in any other phase none are
    // outstanding or they have been settled.
    if (phase_ == Phase::Loading || (phase_ == Phase::Playing && !isEntry))
        MoveBets(1);
}

void Room::Ready(const Event& event)
{
    members_[event.line->PlayerId()].isReady = true;
    event.Answer();
    // Ready in the middle of a match means that he has come back, so he gets the whole table as a
    // new stream. While loading, the last one to report starts the match without waiting for the
    // timer.
    if (phase_ == Phase::Playing)
        match_->Resume(event.line->PlayerId());
    else if (phase_ == Phase::Loading && AreAllMembers([](const Member& member) { return member.isReady; }))
        StartMatch();
}

void Room::StartMatch()
{
    // Reached when the loading time is over or all are ready. One ready player is enough to play;
    // if there is none, the bets go back before the room is destroyed, as Destroy does not return
    // them.
    if (AreAllMembers([](const Member& member) { return !member.isReady; })) {
        MoveBets(1);
        Destroy(RoomDestroyReason::RoomNoActivePlayers);
        return;
    }
    // When Ready or RemovePlayer started the match, the loading timer still runs and would start
    // it a second time.
    timer_.Dispose();
    matchBegan_ = backend_.clock->Now();
    phase_ = Phase::Playing;
    CurrentTable().state = ETableState::Gameplay;
    SendTable();
    match_ = std::make_unique<Match>(CurrentTable().gameInfo, backend_.timers, backend_.clock, backend_.random);
    // Who is not ready gets nothing. Once he is, Resume sends him the whole table, so he misses
    // nothing that matters.
    match_->Send = [this](const QString& playerId, const Match::ServerMessage& message) {
        if (const auto member = members_.find(playerId); member != members_.end() && member->second.isReady)
            Send(playerId, QStringLiteral("gmsg.out"), Base::ToJson(message));
    };
    match_->Ended = [this](const Match::Result& result) { EndMatch(result); };
    // He is told first, because RemovePlayer may destroy the whole room.
    match_->PlayerExpired = [this](const QString& playerId) {
        Send(playerId, QStringLiteral("force_dc"), Base::Json{{"reason", "inactivity"}, {"data", nullptr}});
        RemovePlayer(playerId);
    };
    // Seats without a member are left to bots. This comes before Start, so that they play from the
    // first tile on.
    for (const Seat& seat : CurrentTable().seats) {
        if (!members_.contains(seat.player->id))
            match_->Abandon(seat.player->id);
    }
    for (const auto& [playerId, member] : members_) {
        Account& account = *backend_.accounts.Find(playerId);
        backend_.deeds.OnNext({account, Deed::Kind::BeginGame, 1, model_.settings.game.mode, model_.poolId});
    }
    match_->Start();
}

void Room::Play(const Event& event)
{
    // Moves that arrive before or after the match are dropped without an answer.
    if (phase_ == Phase::Playing)
        match_->Receive(event.line->PlayerId(), Base::FromJson<Match::ClientMessage>(event.Data()));
}

void Room::Talk(const Event& event)
{
    auto message = Base::FromJson<Domain::Messages::InGameMessage>(event.Data());
    // The sender is taken from the line, whatever the message says.
    message.userId = event.line->PlayerId();
    SendToAll(QStringLiteral("clmsg.out"), Base::ToJson(message));
}

void Room::EndMatch(const Match::Result& result)
{
    Table& table = CurrentTable();
    GameResult& outcome = table.gameResult.emplace();
    // The time is given in whole seconds: 95400 milliseconds are 95.
    outcome.gameStats = {static_cast<int>((backend_.clock->Now() - matchBegan_).count() / 1000), result.playerPoints};
    for (const auto& placement : result.placements)
        (placement.isWinner ? outcome.winners : outcome.losers).push_back(placement.playerId);
    // Runs before the table is sent, so that clients see the result together with their new
    // balance and level.
    outcome.gameSummary = Reward(outcome.winners);
    table.state = ETableState::Ended;
    phase_ = Phase::Showing;
    SendTable();
    constexpr int moment = 300;
    // A short moment with the result comes first; the rematch then opens with a table of its own.
    After(moment, &Room::OfferRematch);
}

GameSummary Room::Reward(const std::vector<QString>& winners)
{
    GameSummary summary;
    const auto& xpTable = model_.settings.game.xpTable;
    // Only those who stayed to the end. Who left has been counted by CountAsLeft and gets neither
    // chips nor experience here.
    for (const auto& [playerId, member] : members_) {
        Account& account = *backend_.accounts.Find(playerId);
        const bool isWinner = std::find(winners.begin(), winners.end(), playerId) != winners.end();
        // Noted before AddXp, which may raise it: from level 4 to 5 the difference sent is 1.
        const int oldLevel = account.xp.level;
        const QString& mode = model_.settings.game.mode;
        Count(account, mode, isWinner ? Outcome::Won : Outcome::Lost);
        backend_.deeds.OnNext({account, Deed::Kind::PlayGame, 1, mode, model_.poolId});
        if (isWinner) {
            // The bet was taken at the beginning, so a loser pays nothing more here. With a bet of
            // 500 and a reward of 900 the winner ends 400 up.
            const int reward = CurrentTable().gameInfo.reward;
            backend_.ledger.AddChips(account, reward);
            backend_.deeds.OnNext({account, Deed::Kind::WinGame, 1, mode, model_.poolId});
            backend_.deeds.OnNext({account, Deed::Kind::WinChips, reward, mode, model_.poolId});
        }
        const int xp = backend_.ledger.AddXp(
            account, static_cast<int>(xpTable.Get(isWinner ? QStringLiteral("win") : QStringLiteral("loss"))));
        summary.playerStats[playerId] = {account.xp.currentXp, account.xp.previousLevelAt, account.xp.nextLevelAt};
        summary.deltaXp[playerId] = xp;
        summary.deltaLevel[playerId] = account.xp.level - oldLevel;
        summary.oldLevel[playerId] = oldLevel;
        summary.playersBalance[playerId] = {account.wallet.chips, 0};
    }
    return summary;
}

// ---- invitations

void Room::Invite(const Event& event)
{
    const auto args = Base::FromJson<SeatArgs>(event.Data());
    const QString& playerId = event.line->PlayerId();
    auto& seats = CurrentTable().seats;
    const auto seat =
        std::find_if(seats.begin(), seats.end(), [&args](const Seat& other) { return other.id == args.seatId; });
    const Account* guest = backend_.accounts.Find(args.playerId);
    if (seat == seats.end() || !guest || args.playerId == playerId) {
        event.Refuse(QStringLiteral("eNotFound"));
        return;
    }
    // Only the host invites, only while people gather, and only to a seat that is neither taken
    // nor promised.
    if (phase_ != Phase::Gathering || playerId != host_ || seat->player || seat->reserved) {
        event.Refuse(QStringLiteral("eStateMissmatch"));
        return;
    }
    seat->reserved = MakePlayer(*guest);
    // Waiting marks a guest who has been asked and has not joined yet.
    seat->reserved->state = EPlayerState::Waiting;
    event.Answer();
    SendRoom();
    SendInvitation(*guest, args.seatId);
    // A neighbour who is online accepts by himself after a while; one who is not leaves the
    // invitation open.
    if (guest->isNeighbour && backend_.IsOnline(*guest))
        timer_ = backend_.clock->After(Base::Milliseconds(backend_.timers.autofill), [this, id = guest->id] {
            // Looked up again by id, because the invitation may have been cancelled in the
            // meantime. Either way StartWhenComplete then chooses the room's next step.
            if (Seat* held = FindSeat(id)) {
                TakeAsNeighbour(*held);
                SendRoom();
            }
            StartWhenComplete();
        });
}

void Room::InviteAll()
{
    for (const Seat& seat : CurrentTable().seats) {
        // Seats that are empty or already taken need no invitation.
        if (seat.reserved)
            SendInvitation(*backend_.accounts.Find(seat.reserved->id), seat.id);
    }
}

void Room::SendInvitation(const Account& guest, int seatId)
{
    const Base::JsonValue invitation = Invitation(guest, seatId);
    // Goes out twice with the same content: over the guest's root connection and as a notice to
    // the inbox.
    backend_.root->Send(guest.id, QStringLiteral("rinvrec"), invitation);
    backend_.inbox.told.OnNext({guest, QStringLiteral("GameInviteSent"), backend_.accounts.Find(host_), invitation});
}

Base::JsonValue Room::Invitation(const Account& guest, int seatId)
{
    const auto& info = CurrentTable().gameInfo;
    const Account& host = *backend_.accounts.Find(host_);
    return Base::Json{{"roomId", model_.id.toStdString()},
                      {"profile", Base::WriteJson(host.TableProfile(backend_.NowSeconds()))},
                      {"receiverId", guest.id.toStdString()},
                      {"bet", info.bet},
                      {"reward", {{"place", 1}, {"amount", info.reward}}},
                      {"gameName", backend_.configuration.GameId().toStdString()},
                      {"gameMode", info.configuration.mode.toStdString()},
                      {"tableId", CurrentTable().id.toStdString()},
                      {"seatId", seatId},
                      {"roomType", Base::WriteJson(model_.settings.type)},
                      {"description", ""},
                      {"payload", nullptr},
                      {"invitationCode", ""}};
}

void Room::CancelInvitation(const Event& event)
{
    const int seatId = Base::FromJson<SeatArgs>(event.Data()).seatId;
    for (Seat& seat : CurrentTable().seats) {
        // Only a reservation can be withdrawn, not the seat of somebody who has joined. All other
        // cases, a wrong phase or a caller who is not the host among them, get the same refusal.
        if (seat.id == seatId && seat.reserved && phase_ == Phase::Gathering && event.line->PlayerId() == host_) {
            seat.reserved.reset();
            event.Answer();
            SendRoom();
            return;
        }
    }
    event.Refuse(QStringLiteral("eNotFound"));
}

void Room::DeclineInvitation(const QString& playerId)
{
    Seat* seat = FindSeat(playerId);
    // Does nothing once he has joined or the table has begun, and the host cannot decline his own
    // room.
    if (phase_ != Phase::Gathering || !seat || !seat->reserved || playerId == host_)
        return;
    seat->reserved.reset();
    SendRoom();
}

// ---- another one?

void Room::OfferRematch()
{
    auto& seats = CurrentTable().seats;
    // A person who sat at the table but is no longer a member; bots never count as gone.
    const auto hasLeft = [this](const Seat& seat) { return IsHuman(seat) && !members_.contains(seat.player->id); };
    // With two seats, one person leaving takes away the opponent, and the room closes. At a larger
    // table the place is merely freed.
    const bool isOpponentGone = seats.size() == 2 && std::any_of(seats.begin(), seats.end(), hasLeft);
    if (!model_.settings.rematch || isOpponentGone) {
        Finish();
        return;
    }
    // The new table has everybody from the last one as reserved, so each reservation below is
    // filled. Bots keep theirs, people who have left lose it.
    AddTable();
    for (Seat& seat : CurrentTable().seats) {
        if (!seat.reserved->isBot && !members_.contains(seat.reserved->id))
            seat.reserved.reset();
    }
    phase_ = Phase::Rematch;
    model_.state = ERoomState::Rematch;
    SendRoom();
    // If not all members agree within this time, the room closes.
    After(backend_.timers.summary, &Room::Finish);
}

void Room::AskForRematch(const Event& event)
{
    const QString& playerId = event.line->PlayerId();
    Seat* seat = FindSeat(playerId);
    if (phase_ != Phase::Rematch || !seat) {
        event.Refuse(QStringLiteral("eStateMissmatch"));
        return;
    }
    // Checked again, as the last match may have cost him the chips for another bet.
    if (backend_.accounts.Find(playerId)->wallet.chips < model_.settings.transactions.bet) {
        event.Refuse(QStringLiteral("eOperation"));
        return;
    }
    // A repeated request finds him seated already and changes nothing.
    if (!seat->player)
        seat->player = std::exchange(seat->reserved, std::nullopt);
    members_[playerId].wantsRematch = true;
    event.Answer();
    SendRoom();
    // Bots need not be asked. The start replaces the closing that OfferRematch had planned.
    if (AreAllMembers([](const Member& member) { return member.wantsRematch; }))
        After(backend_.timers.start, &Room::BeginTable);
}

// ---- the ways out

void Room::Leave(const Event& event)
{
    event.Answer();
    // Removed first, so that the updates that follow no longer go to him.
    lines_.erase(event.line->PlayerId());
    RemovePlayer(event.line->PlayerId());
}

void Room::RemovePlayer(const QString& playerId)
{
    Seat* seat = FindSeat(playerId);
    if (IsOver() || !seat)
        return;
    members_.erase(playerId);
    // The game counts as left and the bet stays lost, even if the match has not begun yet.
    if (phase_ == Phase::Loading || phase_ == Phase::Playing)
        CountAsLeft(playerId);
    // While people gather the seat becomes free again. Later he has to stay in it, marked
    // inactive, because the match and the result still refer to him.
    if (phase_ == Phase::Gathering) {
        seat->player.reset();
        seat->reserved.reset();
    } else {
        (seat->player ? seat->player : seat->reserved)->state = EPlayerState::Inactive;
    }
    // A duel does not outlive its host, even when the guest has joined.
    const bool isDuelOff = phase_ == Phase::Gathering && playerId == host_ && model_.settings.type == RoomType::Custom;
    // While people gather, a room may be without members as long as somebody is still expected; in
    // any later phase the last one to leave ends it.
    const bool isAwaited = std::any_of(CurrentTable().seats.begin(), CurrentTable().seats.end(),
                                       [](const Seat& other) { return other.reserved.has_value(); });
    if (isDuelOff || (members_.empty() && !(phase_ == Phase::Gathering && isAwaited))) {
        Destroy(RoomDestroyReason::RoomNoActivePlayers);
        return;
    }
    SendRoom();
    switch (phase_) {
    case Phase::Gathering: StartWhenComplete(); break;
    case Phase::Loading:
        // He may have been the only one not ready, in which case nothing holds the match back any
        // more.
        if (AreAllMembers([](const Member& member) { return member.isReady; }))
            StartMatch();
        break;
    // A bot plays his tiles to the end for those who stay.
    case Phase::Playing: match_->Abandon(playerId); break;
    // One person leaving ends the offer for all.
    case Phase::Rematch: Finish(); break;
    case Phase::Showing:
    case Phase::Closing:
    case Phase::Over: break;
    }
}

void Room::CountAsLeft(const QString& playerId)
{
    Account& account = *backend_.accounts.Find(playerId);
    const QString& mode = model_.settings.game.mode;
    Count(account, mode, Outcome::Left);
    backend_.deeds.OnNext({account, Deed::Kind::LeaveGame, 1, mode, model_.poolId});
}

void Room::Finish()
{
    // From here on Seats says no, so members are no longer held by this room while clients still
    // see its end.
    phase_ = Phase::Closing;
    model_.state = ERoomState::Finalize;
    SendRoom();
    After(backend_.timers.closing, &Room::Close);
}

void Room::Close() { Destroy(RoomDestroyReason::RoomNoActivePlayers); }

// Gives no bets back; that has to happen before, as in StartMatch.
void Room::Destroy(RoomDestroyReason reason)
{
    // Set first, so that whatever is called on the way finds the room already over.
    phase_ = Phase::Over;
    timer_.Dispose();
    members_.clear();
    // Stopped after the members are cleared, so the match has nobody left to send to.
    if (match_)
        match_->Stop();
    SendToAll(QStringLiteral("rdst"), Base::Json{{"reason", Base::WriteJson(reason)}});
    // Has to stay last: nothing of the room may be touched once it has been removed.
    backend_.rooms.Remove(model_.id);
}

}  // namespace Norvane::Standin
