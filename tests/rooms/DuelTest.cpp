// Two players and the stand-in backend, over real sockets.

#include "domain/gamesetup/room/RoomExceptions.h"
#include "domain/matchmaking/InviteReceivedArgs.h"
#include "rooms/OnlineGame.h"

#include <gtest/gtest.h>

namespace Norvane::Tests {

using namespace Domain::GameSetup;
using GamesPlayClient::EGameClientState;
using Table::ETableState;
using namespace std::chrono_literals;
using namespace Qt::StringLiterals;

namespace {

// A host and a guest at one backend. The players are built from the game and so are declared after
// it. The listener comes last and is destroyed first, because its callback writes into the
// invitation.
class DuelTest : public testing::Test {
protected:
    void SetUp() override
    {
        game.Pass(1s);
        // Keeps the latest invitation only. It stays after being declined or withdrawn, which lets
        // a test accept one that no longer holds.
        listening = guest.line->CreateNamespace(u"/"_s, 0, true)->On(u"rinvrec"_s, [this](const auto& arguments) {
            invitation = Base::FromJson<Domain::Matchmaking::InviteReceivedArgs>(arguments.front());
        });
    }

    // Opens a room for two and waits for it. The ASSERT lines leave this helper but do not end the
    // test that called it. The count of one also shows, on a second call, that the former room has
    // gone.
    void Host()
    {
        ActiveRoomProtocol::RoomSearchArgs args;
        args.presetId = u"default"_s;
        args.customPool.emplace().settings = {{u"game.mode"_s, Base::Json("block")},
                                              {u"players.count"_s, Base::Json(2)}};
        const auto created = host.player.service->CreateDuelRoom(args);
        ASSERT_TRUE(game.PassUntil([&] { return created.IsCompleted(); }, 5s));
        ASSERT_NO_THROW(created.Result());
        ASSERT_EQ(host.player.State(), EGameClientState::Active);
        EXPECT_EQ(game.backend.rooms.Count(), 1);
    }

    // Forgets the last invitation first, or the wait would be over at once with the old one. The
    // host must be in a room.
    void Invite()
    {
        invitation.reset();
        ActiveRoomProtocol::InvitePlayerArgs args;
        args.playerId = guest.account.id;
        args.seatId = 1;
        host.player.service->CurrentPlayClient()->Invite(args, {}).Forget();
        ASSERT_TRUE(game.PassUntil([this] { return invitation.has_value(); }, 5s));
    }

    // Needs an invitation to have arrived. The task is handed back unawaited, so the caller
    // decides whether to look at its failure.
    Base::Task<> Accept() const
    {
        GamesPlayClient::PlayClientActionRoomModel room;
        room.id = invitation->roomId;
        room.type = invitation->roomType;
        room.game = invitation->gameName;
        ActiveRoomProtocol::JoinRoomArgs args;
        args.tableId = invitation->tableId;
        args.seatId = invitation->seatId;
        return guest.player.service->AcceptInvite(room, args, {});
    }

    // Seen from the host's copy of the room, so it turns true once the news has reached the host
    // and not when the guest acts. Someone seated and a mere reservation both count as taken.
    bool IsSeatFree() const
    {
        const auto& seat = host.player.Room()->GetModel().tables.back().seats[1];
        return !seat.player && !seat.reserved;
    }

    OnlineGame game;
    OnlinePlayer host{game};
    OnlinePlayer guest{game};
    std::optional<Domain::Matchmaking::InviteReceivedArgs> invitation;
    Domain::SocketService::EventListener listening;
};

}  // namespace

// One invitation is declined, one withdrawn and then accepted too late, one left behind by a host
// who goes, and the last is played to the end.
TEST_F(DuelTest, InvitationsAreDeclinedWithdrawnAndAtLastAccepted)
{
    Host();
    Invite();
    // The seat is held from the moment of inviting, before any answer.
    EXPECT_FALSE(IsSeatFree());
    guest.player.service->DeclineInvite(invitation->roomId).Forget();
    EXPECT_TRUE(game.PassUntil([this] { return IsSeatFree(); }, 5s));

    Invite();
    ActiveRoomProtocol::InviteCancelArgs withdrawn;
    withdrawn.seatId = 1;
    host.player.service->CurrentPlayClient()->CancelInvite({}, withdrawn, {}).Forget();
    EXPECT_TRUE(game.PassUntil([this] { return IsSeatFree(); }, 5s));
    // The stored invitation still names the withdrawn seat. The refusal shows when the result is
    // read, and the guest must end up idle and free for the next round.
    const auto late = Accept();
    EXPECT_TRUE(game.PassUntil([&] { return late.IsCompleted(); }, 5s));
    EXPECT_THROW(late.Result(), Domain::GameSetup::Room::RoomConnectionRejectedException);
    EXPECT_EQ(guest.player.State(), EGameClientState::Idle);

    Host();  // anew, from the room that still waits
    Invite();
    host.player.service->LeaveRoom({}).Forget();
    EXPECT_TRUE(game.PassUntil([this] { return game.backend.rooms.Count() == 0; }, 5s));

    Host();
    Invite();
    guest.Search().Forget();  // an invitation comes before a search
    // Lets the search get under way, so that accepting has something to interrupt.
    game.Pass(100ms);
    Accept().Forget();
    for (const OnlinePlayer* player : {&host, &guest}) {
        // Asked anew at each step, since the guest has no room until the invitation has gone
        // through.
        const auto table = [player] { return player->player.Room() ? player->player.Room()->CurrentTable() : nullptr; };
        EXPECT_TRUE(game.PassUntil([&] { return table() && table()->IsInState(ETableState::Ended); }, 1h));
        EXPECT_GT(player->player.heard, 10);
    }
}

}  // namespace Norvane::Tests
