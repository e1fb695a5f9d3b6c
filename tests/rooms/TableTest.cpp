/*
 * Tests how a client finds and follows game tables: picking a player's tables out of a list,
 * taking over the server's record of a table, and starting games whose messages go through the
 * game service to a fake server. The tables are put together by hand, while the fixture gives each
 * of its tests a new clock, server and player. What was sent is looked for only after the clock
 * has been advanced.
 */
#include "base/json/Serialization.h"
#include "domain/gamesetup/client/GameClient.h"
#include "domain/gamesetup/room/PlayRoomUtils.h"
#include "domain/gamesetup/table/ClientGameTable.h"
#include "rooms/GamesPlayFixture.h"

#include <gtest/gtest.h>

namespace Norvane::Tests {

using namespace Domain::GameSetup;
using namespace Domain::GameSetup::Room::Utils;
using Table::ETableState;
using Table::TableModel;
using namespace std::chrono_literals;
using namespace Qt::StringLiterals;

namespace {

Domain::GameSetup::Player::PlayerModel Named(const QString& id, bool isActive = true)
{
    Domain::GameSetup::Player::PlayerModel player;
    player.id = id;
    player.profile.id = id;
    if (!isActive)
        player.state = Domain::GameSetup::Player::EPlayerState::Inactive;
    return player;
}

TableModel TableOf(const QString& id, ETableState state, std::vector<Domain::GameSetup::Player::Seat> seats)
{
    TableModel table;
    table.id = id;
    table.state = state;
    table.seats = std::move(seats);
    return table;
}

// No table gives a null id, so a search that should find nothing is compared with QString().
QString IdOf(const TableModel* table) { return table ? table->id : QString(); }

}  // namespace

TEST(PlayRoomUtilsTest, TellsThePlayersTablesApart)
{
    // The tables differ in what a search may depend on: their state, whether "me" is active, and
    // whether a person stands in the third or the fourth place of a seat. Their order counts too,
    // as some searches take the last match.
    const PlayRoomUtils::Tables tables{
        TableOf(u"ended"_s, ETableState::Ended, {{0, {}, {}, Named(u"me"_s)}}),
        TableOf(u"played"_s, ETableState::Gameplay, {{0, {}, {}, Named(u"me"_s)}, {1, {}, Named(u"you"_s), {}}}),
        TableOf(u"absent"_s, ETableState::Gameplay, {{0, {}, {}, Named(u"me"_s, false)}, {1, {}, {}, {}}}),
        TableOf(u"held"_s, ETableState::Waiting, {{0, {}, Named(u"me"_s), {}}})};
    EXPECT_EQ(IdOf(PlayRoomUtils::FindPlayerActiveTable(u"me"_s, tables)), u"played"_s);
    EXPECT_EQ(IdOf(PlayRoomUtils::FindPlayerActiveTable(u"you"_s, tables)), u"played"_s);
    // "absent" comes later, but "me" is inactive there, and in "held" he has only the third place
    // of a seat. "you" has no more than such a place, so nothing is found for him.
    EXPECT_EQ(IdOf(PlayRoomUtils::FindLastPlayerTable(u"me"_s, tables)), u"played"_s);
    EXPECT_EQ(IdOf(PlayRoomUtils::FindLastPlayerTable(u"you"_s, tables)), QString());
    EXPECT_EQ(PlayRoomUtils::FindPlayerTablesById(u"me"_s, tables).size(), 4u);
    // Unlike the search for the last table above, this one takes an inactive player too, hence
    // "absent" and not "played".
    EXPECT_EQ(IdOf(PlayRoomUtils::FindLastTableByState(u"me"_s, tables, ETableState::Gameplay)), u"absent"_s);
    EXPECT_EQ(IdOf(PlayRoomUtils::GetRematchTable(u"me"_s, tables)), u"held"_s);
    EXPECT_EQ(IdOf(PlayRoomUtils::GetRematchTable(u"you"_s, tables)), QString());
    EXPECT_EQ(PlayRoomUtils::GetFirstFreeSeat(tables[2])->id, 1);
    // A person in the third place alone is enough to keep a seat from being free.
    EXPECT_EQ(PlayRoomUtils::GetFirstFreeSeat(tables[1]), nullptr);
}

class TableTest : public testing::Test {
protected:
    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    FakeGameServer server{clock};
    Player me{clock, server, u"me"_s};
    TableModel model = TableOf(u"table"_s, ETableState::Waiting,
                               {{0, {}, {}, Named(u"you"_s)},
                                {1, {}, {}, {}},
                                {2, {}, Named(u"held"_s), {}},
                                {3, {}, Named(u"other"_s), Named(u"you"_s)}});
};

TEST_F(TableTest, FollowsTheServersRecord)
{
    Table::ClientGameTable table(model, ETableState::Waiting, me.gameService, clock);
    std::vector<ETableState> entered;
    const auto listening = table.OnStateEnter().SafeSubscribe([&](ETableState state) { entered.push_back(state); });
    // Ready comes twice but is entered once, since only a change of state is reported.
    for (const ETableState state : {ETableState::Ready, ETableState::Ready, ETableState::Gameplay}) {
        model.state = state;
        table.OnTableUpdate(model).Forget();
    }
    table.Dispose();
    model.state = ETableState::Ended;
    table.OnTableUpdate(model).Forget();
    EXPECT_EQ(entered, (std::vector{ETableState::Ready, ETableState::Gameplay}));

    std::vector<QString> players;
    for (const auto& player : table.GetPlayers())
        players.push_back(player.id);
    // The empty seat is left out, the fourth place goes before the third, as seat 3 shows, and an
    // id that sits in two seats is listed twice.
    EXPECT_EQ(players, (std::vector{u"you"_s, u"held"_s, u"you"_s}));
}

TEST_F(TableTest, EveryStartedGameIsOnTheLine)
{
    const auto line = me.connection->CreateNamespace(u"room"_s, 0, false);
    me.gameService->UseNamespace(line);
    model.gameInfo.gameId = u"first"_s;
    me.gameService->StartGame({}, model).Forget();
    // Kept to try sending through it once the second game has replaced it.
    const auto first = me.gameService->GameClient();
    model.gameInfo.gameId = u"second"_s;
    me.gameService->StartGame({}, model).Forget();
    me.gameService->ReloadGame().Forget();
    EXPECT_EQ(me.gameService->GameClient()->GameInfo().gameId, u"second"_s);
    // Two starts and a reload must leave a single listener, or one message from the game would be
    // handled several times.
    EXPECT_EQ(me.connection->Find(u"room"_s)->ListenerCount(u"gmsg.out"_s), 1);
    EXPECT_EQ(me.gameService->GetUserProfile(u"me"_s).id, u"me"_s);
    EXPECT_THROW(me.gameService->GetUserProfile(u"nobody"_s), Base::OutOfRangeException);

    Domain::Messages::InGameMessage hello;
    hello.id = u"hello"_s;
    me.gameService->GameClient()->SendInGameMessage(hello);
    clock->Advance(1s);
    // The message was sent with no user id; it has been filled in on the way.
    EXPECT_EQ(Base::FromJson<Domain::Messages::InGameMessage>(server.Last(u"clmsg.in"_s)).userId, u"me"_s);

    first->SendInGameMessage(hello);
    first->SendMessage({});
    Client::GameClient scripted(model.gameInfo);
    scripted.SendMessage({});
    // Time passes before the counts are read, so a message from the replaced client, or from the
    // one made without the service, would have arrived by now.
    clock->Advance(1s);
    EXPECT_EQ(server.Received(u"clmsg.in"_s), 1);
    EXPECT_EQ(server.Received(u"gmsg.in"_s), 0);
}

}  // namespace Norvane::Tests
