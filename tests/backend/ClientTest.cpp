// The game's own client of online play, against the stand-in backend.

#include "backend/TestPlayer.h"
#include "domain/matchmaking/InviteReceivedArgs.h"
#include "rooms/GamesPlayFixture.h"
#include "standin/socketio/Packet.h"

#include <gtest/gtest.h>

namespace Norvane::Tests {

using Domain::GameSetup::GamesPlayClient::EGameClientState;
using Domain::GameSetup::Room::ERoomState;
using Domain::GameSetup::Table::ETableState;
using namespace std::chrono_literals;

namespace {

/// Carries what a fake connection sends to the backend, and back.
class Bridge : public IFakeServer {
public:
    explicit Bridge(Standin::Backend& backend) : backend_(backend) {}

    void OnOpened(FakeConnection& connection, FakeNamespace& nsp) override
    {
        // The line may outlive the client's namespace, so the callback holds it weakly and drops
        // whatever is sent after its end.
        const auto write = [this, nsp = std::weak_ptr(nsp.shared_from_this())](const QString& text) {
            if (const auto open = nsp.lock())
                Deliver(*open, *Standin::Packet::FromText(text));
        };
        const auto channel = backend_.FindChannel(nsp.Name());
        const auto line = std::make_shared<Standin::Line>(nsp.Name(), connection.PlayerId(), write, backend_.trouble);
        // Entered before anything is sent: the client may answer connect.ok with an event at once,
        // and OnEvent looks the namespace up here.
        lines_[&nsp] = {channel, line};
        line->Send(QStringLiteral("connect.ok"));
        channel->OnOpened(line);
    }

    void OnClosed(FakeConnection&, FakeNamespace& nsp) override
    {
        // Taken out of the map first, so that nothing that runs during the closing finds the
        // entry, while the extracted node keeps channel and line alive. The line falls before the
        // channel hears of it.
        const auto open = lines_.extract(&nsp);
        open.mapped().second->Fall();
        open.mapped().first->OnClosed(open.mapped().second);
    }

    void OnEvent(FakeConnection&, FakeNamespace& nsp, const QString& eventName,
                 const Domain::SocketService::ISocketNamespace::Arguments& arguments, const Reply& reply) override
    {
        // Copies both pointers, so that they stay valid even if handling the event closes the
        // namespace and removes its entry.
        const auto [channel, line] = lines_.at(&nsp);
        Standin::Event event{line, eventName, arguments, {}};
        // A request whose data holds a "cid" gets no acknowledgement id. Any other event is given
        // the next one, starting with 1, and its reply is kept until the acknowledgement comes.
        if (!event.Data().Get().is_object() || !event.Data().Get().contains("cid")) {
            event.ackId = ++lastAck_;
            // Stored before the channel sees the event, since it may acknowledge while still
            // handling it.
            replies_[lastAck_] = reply;
        }
        channel->OnEvent(event);
    }

private:
    // Sends an acknowledgement to the reply that waits for its id and an event to the client's
    // namespace; other packets are dropped. A reply is removed before it runs, so it can be used
    // only once.
    void Deliver(FakeNamespace& nsp, const Standin::Packet& packet)
    {
        const Base::Json& data = packet.data.Get();
        if (packet.type == Standin::Packet::Type::Ack)
            replies_.extract(*packet.ackId).mapped()(data[0]);
        else if (packet.type == Standin::Packet::Type::Event)
            nsp.Send(QString::fromStdString(data[0].get<std::string>()), data.size() > 1 ? data[1] : Base::Json());
    }

    Standin::Backend& backend_;
    std::map<FakeNamespace*, std::pair<std::shared_ptr<Standin::IChannel>, std::shared_ptr<Standin::Line>>> lines_;
    std::map<qint64, Reply> replies_;
    qint64 lastAck_ = 0;
};

// A backend with its players on one clock. The order of the members matters: players go first,
// then the bridge that their connections use, then the backend.
struct Fixture {
    TestBackend backend;
    Bridge bridge{backend.backend};
    std::vector<std::unique_ptr<Player>> players;

    explicit Fixture(int count, quint32 seed = 1) : backend(seed)
    {
        for (int i = 0; i < count; ++i)
            players.push_back(MakePlayer(backend.backend.accounts.Create().id));
    }

    // Ends the services and lets 10 minutes pass while everything still exists, so that what they
    // have left under way can finish.
    ~Fixture()
    {
        for (const auto& player : players)
            player->service->Dispose();
        backend.clock->Advance(10min);
    }

    // Takes an existing account's id, so a second player with the same id can stand for the same
    // person after a restart. The content is what the backend gives its clients.
    std::unique_ptr<Player> MakePlayer(const QString& id)
    {
        const Base::JsonValue content = backend.backend.configuration.ForClients({}).Get()["content"];
        return std::make_unique<Player>(backend.clock, std::make_shared<FakeConnection>(backend.clock, bridge, id),
                                        Base::FromJson<Domain::Config::Content>(content));
    }

    static void Search(Player& player)
    {
        Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs args;
        args.poolId = QStringLiteral("domino:beginners:bo1");
        args.customPool.emplace();
        player.service->FindRoom(args, {}).Forget();
    }

    // Moves the clock until the player's table is in the state and returns false if the limit
    // passes first. A player without a room or table counts as not there yet.
    bool ComesTo(const Player& player, ETableState state, Base::Milliseconds limit)
    {
        return backend.clock->AdvanceUntil(
            [&] {
                return player.Room() && player.Room()->CurrentTable() &&
                       player.Room()->CurrentTable()->IsInState(state);
            },
            limit);
    }
};

}  // namespace

TEST(Client, PlaysAMatchAndItsRematch)
{
    Fixture fixture(2);
    for (const auto& player : fixture.players)
        Fixture::Search(*player);
    // The second round is the rematch agreed on at the end of the first. Its wait for Gameplay
    // shows that the players have left the ended table's state.
    for (int match = 0; match < 2; ++match) {
        for (const auto& player : fixture.players)
            ASSERT_TRUE(fixture.ComesTo(*player, ETableState::Gameplay, 1min)) << match;
        for (const auto& player : fixture.players) {
            ASSERT_TRUE(fixture.ComesTo(*player, ETableState::Ended, 2h)) << match;
            EXPECT_EQ(player->State(), EGameClientState::Active);
        }
        // The room offers the rematch only some time after the table has ended.
        fixture.backend.clock->Advance(2s);
        for (const auto& player : fixture.players) {
            ASSERT_EQ(player->Room()->CurrentState(), ERoomState::Rematch);
            player->service->CurrentPlayClient()->RematchRoom({}, {}).Forget();
        }
    }
}

TEST(Client, MeetsAFriendInADuelAndReturnsToItAfterARestart)
{
    namespace Protocol = Domain::GameSetup::ActiveRoomProtocol;
    Fixture fixture(2);
    const auto& clock = fixture.backend.clock;
    Player& host = *fixture.players[0];
    Player& guest = *fixture.players[1];
    std::optional<Domain::Matchmaking::InviteReceivedArgs> invitation;
    // The guest listens on the root namespace, since he has not joined any room when the
    // invitation comes.
    const auto listening =
        guest.connection->Find(QStringLiteral("/"))->On(QStringLiteral("rinvrec"), [&](const auto& arguments) {
            invitation = Base::FromJson<Domain::Matchmaking::InviteReceivedArgs>(arguments.front());
        });

    Protocol::RoomSearchArgs duel;
    duel.presetId = QStringLiteral("default");
    duel.customPool.emplace().settings = {{QStringLiteral("game.mode"), Base::Json("block")},
                                          {QStringLiteral("game.gamePoints"), Base::Json(50)},
                                          {QStringLiteral("transactions.bet"), Base::Json(1000)}};
    const auto created = host.service->CreateDuelRoom(duel);
    // The task can only finish as the clock moves, because requests and answers travel on it.
    clock->Advance(1s);
    ASSERT_TRUE(created.IsCompleted() && !created.IsFaulted());
    Protocol::InvitePlayerArgs toGuest;
    toGuest.playerId = guest.connection->PlayerId();
    toGuest.seatId = 1;
    host.service->CurrentPlayClient()->Invite(toGuest, {}).Forget();
    clock->Advance(1s);
    ASSERT_TRUE(invitation);
    // Two bets of 1000 make 2000; the promised reward is 100 less.
    EXPECT_EQ(invitation->reward.amount, 1900);

    // Everything the guest needs to join comes from the invitation, so a field that the backend
    // left out or the client misread would show here.
    Domain::GameSetup::GamesPlayClient::PlayClientActionRoomModel room;
    room.id = invitation->roomId;
    room.type = invitation->roomType;
    room.game = invitation->gameName;
    Protocol::JoinRoomArgs seat;
    seat.tableId = invitation->tableId;
    seat.seatId = invitation->seatId;
    guest.service->AcceptInvite(room, seat, {}).Forget();
    ASSERT_TRUE(fixture.ComesTo(guest, ETableState::Gameplay, 1min));
    ASSERT_TRUE(fixture.ComesTo(host, ETableState::Gameplay, 1min));
    // The host chose this mode, so it has travelled through the backend to the guest.
    EXPECT_EQ(guest.Room()->GetModel().settings.game.mode, QStringLiteral("block"));

    // The guest's app ends, and is started again.
    clock->Advance(10s);
    // Same account, new client: it knows nothing of the room and gets no id from the test. The
    // fixture does not own it, and being declared later it is destroyed before the fixture.
    const auto reborn = fixture.MakePlayer(guest.connection->PlayerId());
    guest.connection->Drop();
    // The client has to learn from the backend that a match is running and enter its room by
    // itself.
    reborn->service->ConnectAndHandlePlayerState(fixture.backend.backend.configuration.GameId()).Forget();
    clock->Advance(5s);
    ASSERT_TRUE(reborn->Room());
    EXPECT_EQ(reborn->Room()->Id(), room.id);
    EXPECT_GT(reborn->heard, 0);
    EXPECT_TRUE(fixture.ComesTo(*reborn, ETableState::Ended, 2h));
    // Both sit at the same table, so the host must see the end almost at the same moment.
    EXPECT_TRUE(fixture.ComesTo(host, ETableState::Ended, 1s));
}

TEST(Client, IsNeverLockedOutByABadConnection)
{
    for (quint32 seed = 1; seed <= 10; ++seed) {
        SCOPED_TRACE(seed);
        Fixture fixture(3, seed);
        Base::Random chance(seed);
        // Picks one of three players per step. One who is offline comes back; otherwise he loses
        // the line in a third of the cases, searches if he is idle, or leaves in a fifth of the
        // remaining cases. Up to 20 s then pass, so a drop can hit any stage of searching, playing
        // or leaving.
        for (int step = 0; step < 60; ++step) {
            Player& player = *fixture.players[static_cast<std::size_t>(chance.Next(3))];
            if (!player.connection->IsUp())
                player.connection->Restore();
            else if (chance.Next(3) == 0)
                player.connection->Drop();
            else if (player.State() == EGameClientState::Idle)
                Fixture::Search(player);
            else if (chance.Next(5) == 0)
                player.service->LeaveRoom({}).Forget();
            fixture.backend.clock->Advance(Base::Milliseconds(chance.Next(20000)));
        }
        for (const auto& player : fixture.players) {
            // After the disorder each player gets a working line and a minute to find his state
            // again. If he is still in a room he leaves it, and three more minutes let that take
            // effect.
            player->connection->Restore();
            fixture.backend.clock->Advance(1min);
            if (player->State() != EGameClientState::Idle)
                player->service->LeaveRoom({}).Forget();
            fixture.backend.clock->Advance(3min);
            // Refills the purse, so that a search cannot fail merely because the earlier games
            // have used up the chips.
            fixture.backend.backend.accounts.Find(player->connection->PlayerId())->wallet.chips = 1000;
            Fixture::Search(*player);
            EXPECT_TRUE(fixture.ComesTo(*player, ETableState::Gameplay, 2min));
            EXPECT_TRUE(fixture.ComesTo(*player, ETableState::Ended, 2h));
        }
    }
}

}  // namespace Norvane::Tests
