/*
 * Runs the client of online play against a fake server, with time that moves when a test advances
 * the manual clock. A test starts a search, a duel or a reconnection, lets time pass, and compares
 * the client's state, the navigator's visits and the commands that the server has received.
 * Trouble is made through the server's switches, refused commands, dropped connections or events
 * sent by hand. Most scenarios with trouble end in the same helper, which puts the conditions
 * right and demands that a new search leads to a table. After each test the teardown checks that
 * no client, namespace or room is left over.
 */
#include "base/exceptions/ConnectionExceptions.h"
#include "base/json/Serialization.h"
#include "base/log/Log.h"
#include "domain/gamesetup/room/PlayRoomUtils.h"
#include "domain/gamesetup/room/RoomExceptions.h"
#include "domain/matchmaking/CmdStatusExceptions.h"
#include "domain/matchmaking/InviteReceivedArgs.h"
#include "rooms/GamesPlayFixture.h"

#include <gtest/gtest.h>

namespace Norvane::Tests {

using namespace Domain::GameSetup;
using Domain::GameSetup::Room::ERoomState;
using Domain::GameSetup::Room::RoomDestroyReason;
using GamesPlayClient::EGameClientState;
using namespace std::chrono_literals;
using namespace Qt::StringLiterals;

namespace {

// Limit in time of the manual clock for a whole match; the 40 s that Reaches takes by default are
// meant for steps on the way to the table.
constexpr Base::Milliseconds matchLimit = 30min;

// Base of the parameterized fixtures too, so the teardown checks hold for each of their cases as
// well.
class GamesPlayTest : public testing::Test {
protected:
    /// Whatever has been going on comes to its end while the server is there.
    void TearDown() override
    {
        // Comes before Dispose, so that what the client sends while it closes does not meet
        // trouble left on by a test.
        server.troublePercent = 0;
        // Weak on purpose: a shared pointer here would keep the client alive and the check below
        // could not pass. Once the service has let go of it, whatever still owns it is unfinished
        // work.
        const std::weak_ptr client = me.service->CurrentPlayClient();
        me.service->Dispose();
        Settle();
        EXPECT_TRUE(client.expired()) << "something still waits";
        EXPECT_EQ(me.connection->NamespaceCount(), 1u) << "only the root namespace stays";
        EXPECT_TRUE(server.Rooms().empty()) << "a room is left behind";
    }

    /// In steps: work that is posted runs between them.
    void Settle()
    {
        // 20 steps of 10 s make 200 s, longer than the waits for an answer that these tests deal
        // with.
        for (int i = 0; i < 20; ++i)
            clock->Advance(10s);
    }

    // Stops as soon as the state is seen, so a passing state such as RoomFound can be caught, and
    // the test goes on from just that moment.
    bool Reaches(EGameClientState state, Base::Milliseconds limit = 40s)
    {
        return clock->AdvanceUntil([&] { return me.State() == state; }, limit);
    }
    // The same for the state of the room. There may be no room yet, or no longer, hence the check
    // for null before its state is read.
    bool Reaches(ERoomState state, Base::Milliseconds limit = 40s)
    {
        return clock->AdvanceUntil([&] { return me.Room() && me.Room()->CurrentState() == state; }, limit);
    }
    // Leaves the player at the table with the match under way. The screen is awaited apart from
    // the state, and it keeps its old value until somebody changes it; so a test that plays again
    // after leaving sets it to Home first, or the old "Domino" would satisfy the wait. A failed
    // ASSERT here ends this helper, not the test that called it.
    void Play()
    {
        me.Search().Forget();
        ASSERT_TRUE(Reaches(EGameClientState::Active));
        ASSERT_TRUE(clock->AdvanceUntil([&] { return me.navigator->screen == "Domino"_L1; }, 5s));
        clock->Advance(500ms);
    }
    /// What matters in the end, whatever has happened.
    void ExpectNewSearchSucceeds()
    {
        // The order counts: first the server behaves again and the line stands, then old work gets
        // 200 s to end, and what is left after that is closed by hand.
        server.findsRooms = true;
        server.troublePercent = 0;
        me.connection->Restore();
        Settle();
        // A search is ended by CancelSearch, any other state but Idle by LeaveRoom. An idle client
        // needs neither.
        if (me.State() == EGameClientState::Searching)
            me.service->CancelSearch({}).Forget();
        else if (me.State() != EGameClientState::Idle)
            me.service->LeaveRoom({}).Forget();
        clock->Advance(1s);
        // Without this a "Domino" from an earlier match would pass for the arrival at the new
        // table.
        me.navigator->screen = u"Home"_s;
        // The task is kept, not forgotten, so that a failure of the search can be seen below. On
        // return the player sits in a running match, and a test that goes on with him has to leave
        // the room first.
        const auto search = me.Search();
        EXPECT_TRUE(Reaches(EGameClientState::Active));
        EXPECT_TRUE(clock->AdvanceUntil([&] { return me.navigator->screen == "Domino"_L1; }, 5s));
        EXPECT_FALSE(search.IsFaulted());
    }

    // The order of these members matters: server and player are both built with the clock and the
    // player with the server. They are destroyed in reverse, so the player goes first.
    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    FakeGameServer server{clock};
    Player me{clock, server, u"me"_s};
};

}  // namespace

TEST_F(GamesPlayTest, FindsAndPlaysAMatch)
{
    const auto search = me.Search();
    ASSERT_TRUE(Reaches(EGameClientState::Searching));
    // The task of a search is done once the search is placed. That a room has been found shows
    // later, in the state.
    EXPECT_TRUE(search.IsCompleted() && !search.IsFaulted());
    EXPECT_EQ(Base::JsonText(server.Last(u"rsrch"_s)), R"({"presetId":"pool","customPool":null})");
    ASSERT_TRUE(Reaches(EGameClientState::Active));
    EXPECT_EQ(me.Room()->CurrentState(), ERoomState::Ready);
    clock->Advance(1s);
    EXPECT_EQ(me.navigator->visits, std::vector{u"Domino"_s});
    // One entry to the table sends one ready command; later tests count from this.
    EXPECT_EQ(server.Received(u"rrdy"_s), 1);

    ASSERT_TRUE(Reaches(ERoomState::Rematch, matchLimit));
    // Shows that the match was really played through messages and did not just change its state.
    EXPECT_GT(me.heard, 20);
    EXPECT_TRUE(me.Room()->CurrentTable()->IsInState(Table::ETableState::Ended));
}

TEST_F(GamesPlayTest, KeepsThePoolThatACustomSearchWasPlacedIn)
{
    me.Search(50).Forget();
    ASSERT_TRUE(Reaches(EGameClientState::Searching));
    const auto& search = *me.service->CurrentPlayClient()->GetActiveClientModel().roomSearchModel;
    // The server may place a custom search in another pool than the preset that was asked for.
    // Both ids are kept, and they differ here: "pool.found" and "pool".
    EXPECT_EQ(search.poolId, u"pool.found"_s);
    EXPECT_EQ(search.presetId, u"pool"_s);
    EXPECT_EQ(search.poolStats->avgSessionLifetime, 7);
    me.service->CancelSearch({}).Forget();
    clock->Advance(100ms);
    // The cancel command has to name the pool that was found; with "pool" it would not fit the
    // search that the server holds.
    EXPECT_EQ(Base::JsonText(server.Last(u"rcancel"_s)), R"({"presetId":"pool.found"})");
    EXPECT_EQ(me.State(), EGameClientState::Idle);
}

/// The player may turn away before the line stands, before the server has answered, and at any later moment.
TEST_F(GamesPlayTest, ACancelledSearchFindsNoRoom)
{
    // 21 moments from 0 to 400 ms. The visits are not cleared between rounds, so a single
    // navigation in one round would fail that round and those after it.
    for (int moment = 0; moment <= 400; moment += 20) {
        SCOPED_TRACE(moment);
        const auto search = me.Search();
        clock->Advance(Base::Milliseconds(moment));
        me.service->CancelSearch({}).Forget();
        Settle();
        EXPECT_EQ(me.State(), EGameClientState::Idle);
        EXPECT_TRUE(search.IsCompleted() && !search.IsFaulted());
        EXPECT_EQ(me.navigator->visits, std::vector<QString>());
        EXPECT_TRUE(server.Rooms().empty());
        // Holds in every other round. So the searches cancelled after 20, 60 or 100 ms start on a
        // new line, those after 40, 80 or 120 ms on one that has been used already.
        if (moment % 40 == 0)
            me.service->Initialize(u"me"_s, QString::fromUtf8(FakeGameServer::gameName));  // a new line
    }
    // At once, too.
    me.Search().Forget();
    // Unlike the round with moment 0, the clock is not advanced at all between search and cancel,
    // not even by zero.
    me.service->CancelSearch({}).Forget();
    ExpectNewSearchSucceeds();
}

TEST_F(GamesPlayTest, ASearchEndsWithItsSession)
{
    // No room may turn up, so that the timeout is what ends the search.
    server.findsRooms = false;
    std::vector<EGameClientState> timeouts;
    const auto listening =
        me.service->OnClientTimeout().SafeSubscribe([&](EGameClientState state) { timeouts.push_back(state); });
    me.Search().Forget();
    ASSERT_TRUE(Reaches(EGameClientState::Searching));
    // The limit is checked to the millisecond: counted from the moment Searching was reached, the
    // search still stands after 19999 ms and is over after 20000 ms.
    clock->Advance(19999ms);
    EXPECT_EQ(me.State(), EGameClientState::Searching);
    clock->Advance(1ms);
    EXPECT_EQ(me.State(), EGameClientState::Idle);
    // The timeout is reported once, with the state that ran out, although the client itself is
    // Idle by now.
    EXPECT_EQ(timeouts, std::vector{EGameClientState::Searching});
}

TEST_F(GamesPlayTest, SearchesAgainWhenTheLastSearchIsNotThroughYetButNotForEver)
{
    // One refusal as a duplicate is outlasted: the client waits and sends rsrch again, which makes
    // two commands within the 2 s.
    server.Refuse(u"rsrch"_s, u"eDuplicated"_s);
    auto search = me.Search();
    clock->Advance(2s);
    EXPECT_FALSE(search.IsFaulted());
    EXPECT_EQ(server.Received(u"rsrch"_s), 2);
    ExpectNewSearchSucceeds();

    Player other{clock, server, u"other"_s};
    // Three refusals in a row are too many, and the last one reaches the caller as an exception.
    // The second player has not searched before, so no earlier attempt of his plays a part.
    for (int i = 0; i < 3; ++i)
        server.Refuse(u"rsrch"_s, u"eDuplicated"_s);
    search = other.Search();
    clock->Advance(10s);
    EXPECT_THROW(search.Result(), Domain::Matchmaking::CmdStatusDuplicatedException);
    EXPECT_EQ(other.State(), EGameClientState::Idle);
}

TEST_F(GamesPlayTest, ASearchWithAnUnreadableAnswerEndsOnTheServerToo)
{
    // A bare number where the statistics of the pool should be, so the answer to rsrch fails to
    // parse.
    server.poolStats = "5";
    const auto search = me.Search();
    clock->Advance(2s);
    EXPECT_THROW(search.Result(), Base::JsonException);
    // The server has accepted the search although the client could not read the answer. Without
    // this cancel it would go on and find a room for a player who no longer waits.
    EXPECT_EQ(server.Received(u"rcancel"_s), 1);
    EXPECT_TRUE(server.Rooms().empty());
}

TEST_F(GamesPlayTest, SearchesOnWhenNobodyElseComesToTheRoom)
{
    // Nobody else takes a seat, so the room that was found does not begin.
    server.autoFill = false;
    me.Search().Forget();
    ASSERT_TRUE(Reaches(EGameClientState::RoomFound));
    ASSERT_TRUE(Reaches(EGameClientState::Searching));
    // Back in Searching the room has been let go, yet rsrch was received just once: the client
    // falls back to the search that it had and places no second one.
    EXPECT_EQ(me.Room(), nullptr);
    EXPECT_EQ(server.Received(u"rsrch"_s), 1);
}

TEST_F(GamesPlayTest, AFoundRoomThatCannotBeJoinedLeadsHome)
{
    // One join is refused with a status. The null string stands for no answer at all, as in the
    // case "WithoutAnAnswer" further down.
    for (const auto& status : {u"eNotFound"_s, QString()}) {
        server.Refuse(u"rjoin"_s, status);
        me.navigator->visits.clear();
        me.Search().Forget();
        ASSERT_TRUE(Reaches(EGameClientState::RoomFound));
        ASSERT_TRUE(Reaches(EGameClientState::Idle));
        clock->Advance(100ms);
        EXPECT_EQ(me.navigator->visits, std::vector{u"Home"_s});
        ExpectNewSearchSucceeds();
        // The helper has left him in a match, and the next round has to begin without a room.
        me.service->LeaveRoom({}).Forget();
        clock->Advance(1s);
    }
    // One toast for each failed join. The searches that succeeded and the rooms he left himself
    // add none.
    EXPECT_EQ(me.Toasts(), 2);
}

TEST_F(GamesPlayTest, ARoomThatBeginsBeforeItHasAnsweredTakesThePlayerAlong)
{
    // Play waits 40 s for Active, so with 60 s the table is surely reached while the answer to
    // rjoin is still out. Events of the room alone have brought him there.
    for (const auto answerTime : {12s, 60s}) {
        server.joinAnswerTime = answerTime;
        me.navigator->visits.clear();
        Play();
        EXPECT_EQ(me.Room()->CurrentState(), ERoomState::Ready);
        // Now the late answer comes in. It describes an earlier moment and must not set the room
        // back, open the table again or add a second listener.
        clock->Advance(answerTime);
        EXPECT_EQ(me.State(), EGameClientState::Active);
        EXPECT_EQ(me.Room()->CurrentState(), ERoomState::Ready);
        EXPECT_EQ(me.Room()->GetModel().state, ERoomState::Ready);
        EXPECT_EQ(me.navigator->visits, std::vector{u"Domino"_s});
        // A second listener on the same namespace would have each message of the game handled
        // twice.
        EXPECT_EQ(me.connection->Find(me.Room()->Id())->ListenerCount(u"gmsg.out"_s), 1);
        me.service->LeaveRoom({}).Forget();
        clock->Advance(1s);
        me.navigator->screen = u"Home"_s;
    }

    // Nothing but the answer says that the room has begun.
    server.joinAnswerTime = 0s;
    // The server no longer moves the room on by itself; the test changes the model in place and
    // sends no update about it.
    server.runsRooms = false;
    me.Search().Forget();
    ASSERT_TRUE(Reaches(ERoomState::Waiting));
    const auto room = server.RoomOf(u"me"_s);
    room->model.state = ERoomState::Ready;
    room->model.tables.back().state = Table::ETableState::Ready;
    EXPECT_TRUE(Reaches(EGameClientState::Active));
    EXPECT_EQ(me.navigator->screen, u"Domino"_s);
    // A room that the server does not run is ended by the test, since the teardown expects none to
    // be left.
    server.EndRoom(room, RoomDestroyReason::Error);
}

// ---- ending a room, from wherever it is asked for

struct RoomEnd {
    // Becomes part of the test's name, so it has to be unique and made of letters and digits.
    const char* name;
    // Runs in the middle of a match. It just starts the end; the test then lets the time pass.
    std::function<void(FakeGameServer&, Player&)> end;
    // What OnDispose has to report; empty where the end comes without a reason.
    std::optional<RoomDestroyReason> reason;
};

// One case for each way in which a room can end; all of them are held to the same result.
class RoomEndTest : public GamesPlayTest, public testing::WithParamInterface<RoomEnd> {};

TEST_P(RoomEndTest, ReportsOnceAndANewSearchWorks)
{
    Play();
    // A list rather than a single value, so that a second report would show, and optional, so that
    // a report without a reason still counts as one.
    std::vector<std::optional<RoomDestroyReason>> ends;
    const auto listening = me.Room()->OnDispose().SafeSubscribe([&](const auto& data) { ends.push_back(data.reason); });
    // Weak, so that the test itself does not keep the room alive for the check below.
    const std::weak_ptr room = me.Room();
    GetParam().end(server, me);
    clock->Advance(100s);
    EXPECT_EQ(ends, std::vector{GetParam().reason});
    // One case is still without a connection here. The checks for leftovers come after the line is
    // back, when the clean-up that needs it can run.
    me.connection->Restore();
    clock->Advance(1s);
    EXPECT_TRUE(room.expired());
    EXPECT_EQ(me.connection->Find(u"room-1"_s), nullptr);
    ExpectNewSearchSucceeds();
}

INSTANTIATE_TEST_SUITE_P(
    Rooms, RoomEndTest,
    testing::Values(RoomEnd{"FromOutside", [](auto&, Player& me) { me.service->LeaveRoom({}).Forget(); }, {}},
                    RoomEnd{"TwiceFromOutside",
                            [](auto&, Player& me) {
                                // The second call meets a leave that is under way, then the whole
                                // client is replaced. The room must still report its end just
                                // once.
                                me.service->LeaveRoom({}).Forget();
                                me.service->LeaveRoom({}).Forget();
                                me.service->Dispose();
                                me.service->Initialize(u"me"_s, u"game"_s);
                            },
                            {}},
                    RoomEnd{"ByTheServer",
                            [](FakeGameServer& server, Player& me) {
                                server.EndRoom(server.RoomOf(me.connection->PlayerId()), RoomDestroyReason::Error);
                            },
                            RoomDestroyReason::Error},
                    RoomEnd{
                        "ByAClosedNamespace", [](auto&, Player& me) { me.connection->Find(u"room-1"_s)->Kick(); }, {}},
                    RoomEnd{"WithoutAnAnswer",
                            [](FakeGameServer& server, Player& me) {
                                // The null status lets the command go unanswered; the player must
                                // be out of the room all the same.
                                server.Refuse(u"rleav"_s, {});
                                me.service->LeaveRoom({}).Forget();
                            },
                            {}},
                    RoomEnd{"Refused",
                            [](FakeGameServer& server, Player& me) {
                                // Even a leave that the server refuses ends the room for the
                                // client.
                                server.Refuse(u"rleav"_s, u"eGeneric"_s);
                                me.service->LeaveRoom({}).Forget();
                            },
                            {}},
                    RoomEnd{"WhileTheConnectionIsLost",
                            [](auto&, Player& me) {
                                // Leaving cannot reach the server now, and the client that asked
                                // for it is replaced before the line is back.
                                me.connection->Drop();
                                me.service->LeaveRoom({}).Forget();
                                me.service->Dispose();
                                me.service->Initialize(u"me"_s, u"game"_s);
                            },
                            {}},
                    RoomEnd{"ByAnAbsenceThatIsTooLong",
                            [](FakeGameServer& server, Player& me) {
                                // The server ends the room while he is away, so its own reason,
                                // RoomNoActivePlayers, does not reach him. On his return the
                                // client finds that he has no seat and reports NoLongerInRoom
                                // instead.
                                me.connection->Drop();
                                server.EndRoom(server.RoomOf(u"me"_s), RoomDestroyReason::RoomNoActivePlayers);
                                me.connection->Restore();
                            },
                            RoomDestroyReason::NoLongerInRoom}),
    [](const auto& test) { return std::string(test.param.name); });

TEST_F(GamesPlayTest, WhoeverLeavesWithoutAConnectionHasLeft)
{
    // Leaving in the middle of a match and leaving after its end are both tried without a line.
    for (const bool isMatchOver : {false, true}) {
        Play();
        if (isMatchOver) {
            ASSERT_TRUE(Reaches(ERoomState::Rematch, matchLimit));
        }
        me.connection->Drop();
        clock->Advance(1s);
        const auto leaving = me.service->LeaveRoom({});
        clock->Advance(1s);
        EXPECT_FALSE(leaving.IsFaulted());
        // Screen and visits are reset before the line returns, so that any attempt to bring him
        // back to the room he left would show.
        me.navigator->screen = u"Home"_s;
        me.navigator->visits.clear();
        me.connection->Restore();
        clock->Advance(5s);
        EXPECT_EQ(me.navigator->visits, std::vector<QString>());
        // The room may live on with the others, but then he has no seat in it.
        EXPECT_TRUE(server.Rooms().empty() || !server.RoomOf(u"me"_s));
        ExpectNewSearchSucceeds();
        me.service->LeaveRoom({}).Forget();
        clock->Advance(1s);
        me.navigator->screen = u"Home"_s;
    }
}

TEST_F(GamesPlayTest, SearchesAgainAfterTheServerHasClosedItsNamespace)
{
    me.Search().Forget();
    ASSERT_TRUE(Reaches(EGameClientState::Searching));
    me.service->CancelSearch({}).Forget();
    clock->Advance(1s);
    // Closes the namespace of the game while the client is idle and has nothing pending. The next
    // search has to notice this and open it again.
    me.connection->Find(QString::fromUtf8(FakeGameServer::gameName))->Kick();
    clock->Advance(1s);
    ExpectNewSearchSucceeds();
}

TEST_F(GamesPlayTest, SearchesAgainAfterALostHandshake)
{
    server.losesHandshake = true;
    const auto search = me.Search();
    // Just beyond the time allowed for the handshake; the search fails with a timeout instead of
    // waiting on.
    clock->Advance(11s);
    EXPECT_THROW(search.Result(), Base::TimeoutException);
    ExpectNewSearchSucceeds();
}

TEST_F(GamesPlayTest, AReadyCommandWithoutAnswerEndsTheRoomFromItsOwnEntry)
{
    server.Refuse(u"rrdy"_s, {});
    me.Search().Forget();
    // Stops at the moment the command arrives. The room still exists then, so its end can be
    // listened for before the timeout strikes.
    ASSERT_TRUE(clock->AdvanceUntil([&] { return server.Received(u"rrdy"_s) == 1; }, 20s));
    std::vector<std::optional<RoomDestroyReason>> ends;
    const auto listening = me.Room()->OnDispose().SafeSubscribe([&](const auto& data) { ends.push_back(data.reason); });
    clock->Advance(31s);
    EXPECT_EQ(ends, std::vector{std::optional(RoomDestroyReason::ActionTimeout)});
    // The table is shown before the ready command is answered, so the failure has to lead him from
    // there back Home.
    EXPECT_EQ(me.navigator->visits, (std::vector{u"Domino"_s, u"Home"_s}));
    ExpectNewSearchSucceeds();
}

// ---- a bad connection

TEST_F(GamesPlayTest, LosesNoMatchToShortAbsences)
{
    // Many points and a long tolerance: the match lasts for many absences, and none of them, five
    // seconds at most, comes near the three minutes after which the server would give up his seat.
    server.gamePoints = 200;
    server.absenceTime = 3min;
    Play();
    // The fixed seed makes the same absences come in each run, so the number in a failure message
    // can be found again.
    Base::Random random(1);
    int absences = 0;
    for (; server.matchesEnded == 0; ++absences) {
        const Base::Milliseconds lastDrop = clock->Now();
        me.connection->Drop();
        clock->Advance(Base::Milliseconds(random.Next(1, 5000)));
        EXPECT_EQ(me.State(), EGameClientState::Desync);
        me.connection->Restore();
        // Half of the time the next drop follows within 200 ms, in the middle of the reconnection;
        // otherwise there may be up to 10 s to recover.
        clock->Advance(Base::Milliseconds(random.Next(2) ? random.Next(200) : random.Next(10000)));
        ASSERT_EQ(me.navigator->visits, std::vector{u"Domino"_s}) << "after absence " << absences;
        if (random.Next(4) == 0)
            clock->Advance(3s);
        // Counted from the drop, not from the return: away for 4 s and back for 2 s gives 6 s and
        // is not checked yet, back for 6 s gives 10 s and is. A match that ended meanwhile has
        // left Ready for good reason.
        if (clock->Now() - lastDrop > 9s && server.matchesEnded == 0) {
            ASSERT_EQ(me.Room()->CurrentState(), ERoomState::Ready) << "after absence " << absences;
            ASSERT_TRUE(me.connection->Find(me.Room()->Id())->IsConnected()) << "after absence " << absences;
        }
    }
    // Guards the test itself: a match that ended after a few absences would prove little.
    EXPECT_GT(absences, 20);
}

TEST_F(GamesPlayTest, ReturnsToTheMatchAfterARestart)
{
    Play();
    me.connection->Drop();
    // The same id on a second client stands for the restarted program, while the first one stays
    // without a connection. It knows nothing of the room and has to learn of it from the server.
    Player again{clock, server, u"me"_s};
    const auto connected = again.service->ConnectAndHandlePlayerState(u"game"_s);
    clock->Advance(2s);
    EXPECT_EQ(connected.Result().currentRoomId, u"room-1"_s);
    EXPECT_EQ(again.State(), EGameClientState::Active);
    EXPECT_EQ(again.navigator->visits, std::vector{u"Domino"_s});
    EXPECT_TRUE(clock->AdvanceUntil([&] { return server.matchesEnded == 1; }, matchLimit));
    EXPECT_GT(again.heard, 20);
}

TEST_F(GamesPlayTest, ServerEventsReachThePlayer)
{
    Play();
    // A timeout that comes late belongs to a search that is over, and must not disturb the match.
    me.connection->Find(u"game"_s)->Send(u"stimeout"_s);  // of the search that found this match
    clock->Advance(1s);
    EXPECT_EQ(me.State(), EGameClientState::Active);
    const auto line = me.connection->Find(u"room-1"_s);
    // A reason that the client does not know still makes him leave, as the one rleav shows, but
    // brings no popup.
    line->Send(u"force_dc"_s, Base::Json{{"reason", "nobody knows"}});
    clock->Advance(1s);
    EXPECT_EQ(me.InactivityPopups(), 0);
    EXPECT_EQ(server.Received(u"rleav"_s), 1);

    Play();
    // The second match is in another room, so its namespace is looked up by the current id and not
    // by "room-1".
    me.connection->Find(me.Room()->Id())->Send(u"force_dc"_s, Base::Json{{"reason", "inactivity"}});
    clock->Advance(1s);
    EXPECT_EQ(me.InactivityPopups(), 1);
    EXPECT_EQ(me.State(), EGameClientState::Idle);
}

TEST_F(GamesPlayTest, WhoeverHasLostHisSeatPlaysTheNextMatchToItsEnd)
{
    Play();
    // The leave that force_dc sets off gets no answer, and the server ends the room too. Neither
    // may hold the client back from being Idle within 3 s, or reach into the match that follows.
    server.Refuse(u"rleav"_s, {});
    const auto lost = server.RoomOf(u"me"_s);
    me.connection->Find(lost->model.id)->Send(u"force_dc"_s, Base::Json{{"reason", "inactivity"}});
    server.EndRoom(lost, RoomDestroyReason::RoomNoActivePlayers);
    clock->Advance(3s);
    ASSERT_EQ(me.State(), EGameClientState::Idle);
    Play();
    EXPECT_TRUE(Reaches(ERoomState::Rematch, matchLimit));
}

TEST_F(GamesPlayTest, AsksOnceForTheTableWhenAMessageCannotBeRead)
{
    Play();
    const int heard = me.heard;
    const auto line = me.connection->Find(me.Room()->Id());
    // Three messages that lack most of what belongs in them, sent before the client has had time
    // to react to the first.
    for (int i = 0; i < 3; ++i)
        line->Send(u"gmsg.out"_s, Base::Json{{"msgId", "next"}});
    clock->Advance(200ms);
    // One ready command from entering the table and one for all three bad messages. The answer to
    // it brings the game up to date, so more messages are heard afterwards.
    EXPECT_EQ(server.Received(u"rrdy"_s), 2);
    EXPECT_GT(me.heard, heard);
}

// ---- a room becomes ready

/// How the player comes to a ready room, and what he must see.
struct ReadyEntry {
    // Becomes part of the test's name: letters and digits, and unique.
    const char* name;
    Domain::GameSetup::Room::RoomType type;
    // State of the table at the first entry, or, when a screen is given, the state it has taken on
    // while he was away.
    Table::ETableState table;
    QString screen;       ///< where he is when he comes back to his running game; null when he has none yet
    QString destination;  ///< null when he stays where he is
    // Total over the whole case. Where he reconnects, the first entry counts too: 2 means once on
    // entering and once on returning.
    int readyCommands;
};

// Covers both ways into a room that is already Ready: a client that has just started, and one that
// has lost its line during a game.
class ReadyEntryTest : public GamesPlayTest, public testing::WithParamInterface<ReadyEntry> {};

TEST_P(ReadyEntryTest, ShowsTheTableWithOneLivingGame)
{
    const ReadyEntry& entry = GetParam();
    // The server leaves the states alone, so the table stays in exactly the state that the case
    // asks for.
    server.runsRooms = false;
    const auto room = server.MakeRoom(u"me"_s, entry.type);
    auto& table = room->model.tables.back();
    // Turns the reservation into a taken seat and empties it in the same step, so that he counts
    // as a player who has joined before.
    table.seats[0].player = std::exchange(table.seats[0].reserved, std::nullopt);
    // Rewards on his own seat, with 700 as the amount that the summary has to show below.
    table.seats[0].player->customSettings.transactions.placementRewards = {{u"1"_s, {1, 700}}};
    // A case with a screen first needs a running game, whatever state it is about; its own state
    // is put in during the absence.
    table.state = entry.screen.isNull() ? entry.table : Table::ETableState::Gameplay;
    room->model.state = ERoomState::Ready;
    me.service->ConnectAndHandlePlayerState(u"game"_s).Forget();
    clock->Advance(1s);
    if (!entry.screen.isNull()) {
        me.connection->Drop();
        clock->Advance(1s);
        // Forgets the visit to the table from the first entry, so that what is compared below
        // comes from the return alone.
        me.navigator->visits.clear();
        me.navigator->screen = entry.screen;
        // Changed while the line is down and without an update, so the client can learn of it just
        // by asking again on its return.
        table.state = entry.table;
        me.connection->Restore();
        clock->Advance(1s);
    }
    EXPECT_EQ(me.navigator->visits,
              entry.destination.isNull() ? std::vector<QString>() : std::vector{entry.destination});
    EXPECT_EQ(server.Received(u"rrdy"_s), entry.readyCommands);
    if (entry.destination == u"MatchSummary") {
        EXPECT_EQ(me.navigator->summary.rewards.Get(u"1"_s).amount, 700) << "what he has played for himself";
    }

    // Whatever the entry was, the table now goes into play. There has to be one usable game with
    // one listener, neither none after a waiting table nor two after a reconnection.
    table.state = Table::ETableState::Gameplay;
    server.SendTableUpdate(*room);
    clock->Advance(1s);
    EXPECT_EQ(me.connection->Find(room->model.id)->ListenerCount(u"gmsg.out"_s), 1);
    EXPECT_EQ(me.gameService->GameState(), Client::EClientGameState::Ready);
    EXPECT_TRUE(me.navigator->gameClient);
    server.EndRoom(room, RoomDestroyReason::Error);
}

constexpr auto matchmaking = Domain::GameSetup::Room::RoomType::Matchmaking;
constexpr auto tournament = Domain::GameSetup::Room::RoomType::PromoTournament;
// A duel has no type of its own; it is a Custom room.
constexpr auto duel = Domain::GameSetup::Room::RoomType::Custom;

// The cases "Returns..." leave the screen null and start with a new client, those with
// "Reconnects..." name the screen where he was. He is moved just when that is the wrong place:
// from Home to "Domino", but not from "TournamentDomino", which is a table as well.
INSTANTIATE_TEST_SUITE_P(
    Rooms, ReadyEntryTest,
    testing::Values(
        ReadyEntry{"ReturnsToAWaitingTable", matchmaking, Table::ETableState::Waiting, {}, {}, 0},
        ReadyEntry{"ReturnsToAReadyTable", matchmaking, Table::ETableState::Ready, {}, u"Domino"_s, 1},
        ReadyEntry{"ReturnsToAPlayedTable", matchmaking, Table::ETableState::Gameplay, {}, u"Domino"_s, 1},
        ReadyEntry{"ReturnsToAnEndedTable", matchmaking, Table::ETableState::Ended, {}, u"MatchSummary"_s, 0},
        ReadyEntry{"ReturnsToADuelThatWaits", duel, Table::ETableState::Waiting, {}, {}, 0},
        ReadyEntry{"ReturnsToADuel", duel, Table::ETableState::Gameplay, {}, u"Domino"_s, 1},
        ReadyEntry{"ReturnsToAnEndedDuel", duel, Table::ETableState::Ended, {}, u"MatchSummary"_s, 0},
        ReadyEntry{"ReconnectsAtTheTable", matchmaking, Table::ETableState::Gameplay, u"Domino"_s, {}, 2},
        ReadyEntry{
            "ReconnectsAtATournamentsTable", tournament, Table::ETableState::Gameplay, u"TournamentDomino"_s, {}, 2},
        ReadyEntry{"ReconnectsElsewhere", matchmaking, Table::ETableState::Gameplay, u"Home"_s, u"Domino"_s, 2},
        ReadyEntry{"ReconnectsInADuel", duel, Table::ETableState::Gameplay, u"Domino"_s, {}, 2},
        ReadyEntry{"ReconnectsAfterTheMatch", matchmaking, Table::ETableState::Ended, u"MatchSummary"_s, {}, 1}),
    [](const auto& test) { return std::string(test.param.name); });

TEST_F(GamesPlayTest, AMatchThatHasEndedStaysSo)
{
    server.runsRooms = false;
    const auto room = server.MakeRoom(u"me"_s, matchmaking);
    auto& table = room->model.tables.back();
    table.seats[0].player = std::exchange(table.seats[0].reserved, std::nullopt);
    table.state = Table::ETableState::Gameplay;
    room->model.state = ERoomState::Ready;
    me.service->ConnectAndHandlePlayerState(u"game"_s).Forget();
    clock->Advance(1s);
    // Here the end is told while he is connected, unlike in "ReconnectsAfterTheMatch", where it
    // happens during the absence.
    table.state = Table::ETableState::Ended;
    server.SendTableUpdate(*room);
    clock->Advance(1s);
    me.navigator->visits.clear();
    me.connection->Drop();
    clock->Advance(1s);
    me.connection->Restore();
    clock->Advance(1s);
    // The room itself is still Ready on the server; just its table has ended. Coming back to such
    // a room must neither open the table nor bring the disposed game to life.
    EXPECT_EQ(me.Room()->CurrentState(), ERoomState::Ready);
    EXPECT_EQ(me.navigator->visits, std::vector<QString>());
    EXPECT_EQ(me.gameService->GameState(), Client::EClientGameState::Disposed);
    server.EndRoom(room, RoomDestroyReason::Error);
}

TEST_F(GamesPlayTest, UpdatesMayComeInPart)
{
    server.runsRooms = false;
    const auto room = server.MakeRoom(u"me"_s, matchmaking);
    auto& table = room->model.tables.back();
    table.seats[0].player = std::exchange(table.seats[0].reserved, std::nullopt);
    table.state = Table::ETableState::Gameplay;
    room->model.state = ERoomState::Ready;
    me.service->ConnectAndHandlePlayerState(u"game"_s).Forget();
    clock->Advance(1s);
    const auto line = me.connection->Find(room->model.id);
    // Each update gets a second of its own, so that the checks after it see its effect.
    const auto send = [&](const QString& event, const Base::Json& update) {
        line->Send(event, update);
        clock->Advance(1s);
    };

    // A key that is missing means no change: with the new poolId alone, state and tables stay as
    // they were.
    send(u"rupd"_s, {{"poolId", "new"}});
    EXPECT_EQ(me.Room()->CurrentState(), ERoomState::Ready);
    EXPECT_EQ(me.Room()->GetModel().poolId, u"new"_s);
    EXPECT_EQ(me.Room()->GetModel().tables.size(), 1u);
    // The id picks the table that is known already; its state is not mentioned and so remains
    // Gameplay.
    send(u"mygupd"_s, {{"id", table.id.toStdString()}, {"lastModified", 7}});
    EXPECT_EQ(me.Room()->CurrentTable()->GetModel().lastModified, 7);
    EXPECT_TRUE(me.Room()->CurrentTable()->IsInState(Table::ETableState::Gameplay));
    // A known state that cannot follow Ready, an unknown state, and an update that is no object at
    // all: each is dropped without harm to the room.
    send(u"rupd"_s, {{"state", "waiting"}});  // not from here
    send(u"rupd"_s, {{"state", "nonsense"}});
    send(u"mygupd"_s, Base::Json("nonsense"));
    EXPECT_EQ(me.Room()->CurrentState(), ERoomState::Ready);

    // An id that is not known adds a table, which becomes the current one. The listener moves
    // along, so the count on the line stays at one though there are two tables.
    send(u"mygupd"_s, {{"id", "unheard of"}, {"state", "ready"}});
    EXPECT_EQ(me.Room()->CurrentTable()->Id(), u"unheard of"_s);
    EXPECT_EQ(me.Room()->GetModel().tables.size(), 2u);
    EXPECT_EQ(line->ListenerCount(u"gmsg.out"_s), 1);
    server.EndRoom(room, RoomDestroyReason::Error);
}

// ---- rematch

TEST_F(GamesPlayTest, PlaysAgain)
{
    // Three rematches in the same room. Each round starts with the end of one match and finishes
    // with the next one under way.
    for (int match = 1; match <= 3; ++match) {
        if (match == 1)
            Play();
        ASSERT_TRUE(Reaches(ERoomState::Rematch, matchLimit));
        // Puts him where a rematch is asked for, so that "Domino" below can come just from the new
        // game.
        me.navigator->screen = u"MatchSummary"_s;
        me.service->CurrentPlayClient()->RematchRoom({}, {}).Forget();
        ASSERT_TRUE(Reaches(ERoomState::Ready));
        clock->Advance(1s);
        me.Room()->StartGame().Forget();  // the others are bots: the summary starts the game
        clock->Advance(1s);
        EXPECT_EQ(me.navigator->screen, u"Domino"_s);
        // One ready command for each game: 2 after the first rematch, 4 after the third.
        EXPECT_EQ(server.Received(u"rrdy"_s), match + 1);
        EXPECT_EQ(me.connection->Find(u"room-1"_s)->ListenerCount(u"gmsg.out"_s), 1);
    }
    // Of a rematch too he sees the result, although the others have gone and their room with them.
    const auto room = server.RoomOf(u"me"_s);
    ASSERT_TRUE(Reaches(ERoomState::Rematch, matchLimit));
    me.navigator->screen = u"MatchSummary"_s;
    // The room closes in two steps, first the state Finalize and then its end. Neither may take
    // him away from the result, which he leaves by himself.
    room->model.state = ERoomState::Finalize;
    server.SendRoomUpdate(*room);
    clock->Advance(1s);
    server.EndRoom(room, RoomDestroyReason::RoomNoActivePlayers);
    clock->Advance(1s);
    EXPECT_EQ(me.navigator->screen, u"MatchSummary"_s);
    me.service->LeaveRoom({}).Forget();
    clock->Advance(1s);
    EXPECT_TRUE(server.Rooms().empty());
}

// ---- duels

TEST_F(GamesPlayTest, TwoPlayersMeetInADuel)
{
    Player friendly{clock, server, u"friend"_s};
    std::optional<Domain::Matchmaking::InviteReceivedArgs> invitation;
    // Invitations come over the root namespace, since the guest has no room yet and need not be
    // searching.
    const auto listening = friendly.connection->Find(u"/"_s)->On(u"rinvrec"_s, [&](const auto& arguments) {
        invitation = Base::FromJson<Domain::Matchmaking::InviteReceivedArgs>(arguments.front());
    });
    // Opens a duel and invites the friend. The old invitation is cleared first, so that the last
    // check cannot pass on one from an earlier call.
    const auto host = [&] {
        invitation.reset();
        const auto created = me.service->CreateDuelRoom(Player::DuelArgs());
        clock->Advance(1s);
        EXPECT_TRUE(created.IsCompleted() && !created.IsFaulted());
        ActiveRoomProtocol::InvitePlayerArgs args;
        args.playerId = u"friend"_s;
        args.seatId = 1;
        me.service->CurrentPlayClient()->Invite(args, {}).Forget();
        clock->Advance(1s);
        ASSERT_TRUE(invitation);
    };

    host();
    const Base::JsonValue request = server.Last(u"rcrt.cus"_s);
    EXPECT_TRUE(request.Get().at("teamSettings").is_null()) << "teams would leave no seat for the guest";
    const auto options = Base::FromJson<ActiveRoomProtocol::CreateRoomArgs>(request).overrideSettings;
    ASSERT_EQ(options.size(), 2u);
    EXPECT_EQ(options[1].id, u"game.gamePoints"_s);

    friendly.service->DeclineInvite(invitation->roomId).Forget();
    clock->Advance(1s);
    EXPECT_EQ(Base::JsonText(server.Last(u"rinvdec"_s)), R"({"roomId":"room-1"})");

    // The waiting room is given up for the new one, so the server still has a single room.
    host();  // again, from a room that still waits
    EXPECT_EQ(server.Rooms().size(), 1u);
    me.service->CurrentPlayClient()->CancelInvite({}, {}, {}).Forget();
    me.service->LeaveRoom({}).Forget();
    clock->Advance(1s);
    EXPECT_TRUE(server.Rooms().empty());

    // Reads whatever invitation is current when it is called, since it captures by reference.
    const auto accept = [&] {
        GamesPlayClient::PlayClientActionRoomModel room;
        room.id = invitation->roomId;
        room.type = invitation->roomType;
        room.game = invitation->gameName;
        ActiveRoomProtocol::JoinRoomArgs args;
        args.tableId = invitation->tableId;
        args.seatId = invitation->seatId;
        args.roomCode = u"code"_s;
        return friendly.service->AcceptInvite(room, args, {});
    };
    // The invitation is still in hand, but its room went with the host. The guest gets an
    // exception and is Idle again.
    const auto late = accept();
    clock->Advance(1s);
    EXPECT_THROW(late.Result(), Domain::GameSetup::Room::RoomConnectionRejectedException);
    EXPECT_EQ(friendly.State(), EGameClientState::Idle);

    host();
    // No time passes between the search and the acceptance, so the search is still being placed
    // when it has to give way.
    friendly.Search().Forget();  // an invitation comes before a search
    const auto accepted = accept();
    clock->Advance(3s);
    EXPECT_FALSE(accepted.IsFaulted());
    // The code travels from the arguments of the acceptance to the join command.
    EXPECT_EQ(Base::FromJson<ActiveRoomProtocol::JoinRoomArgs>(server.Last(u"rjoin"_s)).roomCode, u"code"_s);
    EXPECT_EQ(me.navigator->screen, u"Domino"_s);
    EXPECT_EQ(friendly.navigator->screen, u"Domino"_s);
    EXPECT_EQ(friendly.Room()->Id(), me.Room()->Id());
    EXPECT_TRUE(clock->AdvanceUntil([&] { return server.matchesEnded == 1; }, matchLimit));
}

// ---- everything at once

class AnyOrderTest : public GamesPlayTest, public testing::WithParamInterface<int> {};

TEST_P(AnyOrderTest, ANewSearchAlwaysSucceedsInTheEnd)
{
    // The seed is the parameter, so a failing order can be repeated by running that one case.
    Base::Random random(static_cast<quint32>(GetParam()));
    server.troublePercent = 60;
    for (int step = 0; step < 60; ++step) {
        // Of nine equal chances searching has three and restoring two, so that the client gets far
        // enough for the others to hit it in different states.
        switch (random.Next(9)) {
        case 0:
        case 1:
        case 2: me.Search().Forget(); break;
        case 3: me.service->CancelSearch({}).Forget(); break;
        case 4: me.service->LeaveRoom({}).Forget(); break;
        case 5: me.connection->Drop(); break;
        case 6:
        case 7: me.connection->Restore(); break;
        case 8: me.service->CreateDuelRoom(Player::DuelArgs()).Forget(); break;
        }
        // Half of the pauses are below 100 ms, so that actions overlap; the others last up to 8 s
        // and let some of them finish. Nothing is checked on the way, as any state may be right
        // there.
        clock->Advance(Base::Milliseconds(random.Next(2) ? random.Next(100) : random.Next(8000)));
    }
    ExpectNewSearchSucceeds();
}

// The end of the range is excluded: seeds 1 to 40, with 60 steps each.
INSTANTIATE_TEST_SUITE_P(Seeds, AnyOrderTest, testing::Range(1, 41));

}  // namespace Norvane::Tests
