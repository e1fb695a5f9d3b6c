/*
 * Plays whole matches against a backend that lives in the test process and checks what the
 * accounts, rooms and message streams hold afterwards. Nothing moves by itself: a test lets its
 * players search or ask, then advances the backend's manual clock, which also runs the players'
 * delayed reactions. The checks compare the backend's own accounts and rooms with what the players
 * were told over their lines. The last test does this with random steps, the others with fixed
 * ones.
 */
#include "backend/TestPlayer.h"

#include <gtest/gtest.h>

namespace Norvane::Tests {

using namespace Domain::Domino;
using namespace std::chrono_literals;

namespace {

// Find is not checked for null, which is fine for a TestPlayer: its constructor creates the
// account.
int ChipsOf(TestBackend& backend, const TestPlayer& player)
{
    return backend.backend.accounts.Find(player.id)->wallet.chips;
}

/// What the client's own sum must come to.
int ChipsToldTo(const TestPlayer& player)
{
    // The amounts are changes, not balances, so the sum starts from the 5000 chips of a new
    // account: one update of -100 makes 4900. Nothing clears heard, so matches played earlier by
    // the same player count too.
    int chips = 5000;
    for (const auto& heard : player.heard) {
        if (heard.event == u"walletChipsUpdate")
            chips += heard.data.Get()["amount"].get<int>();
    }
    return chips;
}

bool HasWon(const Base::Json& result, const TestPlayer& player)
{
    const auto& winners = result["winners"];
    return std::find(winners.begin(), winners.end(), player.id.toStdString()) != winners.end();
}

void ExpectSoundStream(const TestPlayer& player)
{
    // A failed ASSERT in a helper ends the helper only, and the calling test goes on. Index 0 must
    // hold msgId 1 and index 1 must hold 2, so a lost or repeated message breaks the row.
    ASSERT_FALSE(player.stream.empty());
    for (std::size_t i = 0; i < player.stream.size(); ++i)
        ASSERT_EQ(player.stream[i].msgId, static_cast<int>(i) + 1);
}

// Looks at the stream alone, not at heard, so it knows nothing from before the last msgId 1 or the
// last clear.
bool HasHeard(const TestPlayer& player, ServerMessageType type)
{
    return std::any_of(player.stream.begin(), player.stream.end(),
                       [type](const ServerMessage& message) { return message.type == static_cast<int>(type); });
}

}  // namespace

TEST(Rooms, PeopleWhoWantTheSamePlayTogetherWithBotsInTheFreeSeats)
{
    TestBackend backend;
    TestPlayer ana(backend);
    TestPlayer ben(backend);
    TestPlayer other(backend);
    Domain::Items::Item booster;
    booster.type = Domain::Items::ItemType::Booster;
    booster.lifeTime = 100000;
    backend.backend.ledger.Give(*backend.backend.accounts.Find(ana.id), booster);
    ana.Search(4);
    // A player's reactions wait 10 ms, so a second gives those of ana time to run before ben
    // searches.
    backend.clock->Advance(1s);
    ben.Search(4);
    other.Search(4, QStringLiteral("block"));
    for (int match = 1; match <= 2; ++match) {
        ASSERT_TRUE(backend.clock->AdvanceUntil(
            [&] { return HasHeard(ana, ServerMessageType::MATCH_END) && HasHeard(ben, ServerMessageType::MATCH_END); },
            2h));
        EXPECT_EQ(ana.room, ben.room);
        EXPECT_NE(ana.room, other.room);
        ExpectSoundStream(ana);
        ExpectSoundStream(ben);

        const Base::Json table = ana.Last(QStringLiteral("mygupd")).Get();
        EXPECT_EQ(table["state"], "end");
        const Base::Json& result = table["gameResult"];
        // Two people and two bots fill the four seats, and the result splits them evenly.
        EXPECT_EQ(result["winners"].size(), 2);
        EXPECT_EQ(result["losers"].size(), 2);
        for (const TestPlayer* player : {&ana, &ben}) {
            EXPECT_EQ(ChipsOf(backend, *player), ChipsToldTo(*player));
            EXPECT_EQ(backend.backend.accounts.Find(player->id)->stats.games.pellworth.gamesPlayed, match);
            EXPECT_EQ(result["gameSummary"]["playerStats"][player->id.toStdString()]["xp"],
                      backend.backend.accounts.Find(player->id)->xp.currentXp);
        }
        const auto xpOf = [&result](const TestPlayer& player) {
            return result["gameSummary"]["deltaXp"][player.id.toStdString()].get<int>();
        };
        // The booster doubles what ana gets: 80 for a win and 30 for a loss, against 40 and 15 for
        // ben.
        EXPECT_EQ(xpOf(ana), 2 * (HasWon(result, ana) ? 40 : 15)) << "with a booster";
        EXPECT_EQ(xpOf(ben), HasWon(result, ben) ? 40 : 15);
        // Both want more.
        backend.clock->Advance(1s);
        ASSERT_EQ(ana.Last(QStringLiteral("rupd")).Get()["state"], "rematch");
        // A MATCH_END left in the streams would end the wait of the second round at once.
        ana.stream.clear();
        ben.stream.clear();
        EXPECT_EQ(ana.Ask(ana.room, QStringLiteral("rematch")).Get()["status"], "ok");
        EXPECT_EQ(ben.Ask(ben.room, QStringLiteral("rematch")).Get()["status"], "ok");
    }
    ana.Ask(ana.room, QStringLiteral("rleav"));
    ben.Ask(ben.room, QStringLiteral("rleav"));
    EXPECT_EQ(backend.backend.rooms.RoomOf(ana.id), nullptr);
    // A player's room is a namespace with a leading slash, while Find takes the bare id. The room
    // must be gone although bots sat in it.
    EXPECT_EQ(backend.backend.rooms.Find(ana.room.sliced(1)), nullptr);
}

TEST(Rooms, TellNobodyWhatOthersHold)
{
    TestBackend backend;
    TestPlayer ana(backend);
    TestPlayer ben(backend);
    ana.Search(2);
    ben.Search(2);
    ASSERT_TRUE(backend.clock->AdvanceUntil([&] { return HasHeard(ana, ServerMessageType::MATCH_END); }, 2h));
    // Messages are paired by index below, so both streams must have the same length.
    ASSERT_EQ(ana.stream.size(), ben.stream.size());
    int secrets = 0;
    for (std::size_t i = 0; i < ana.stream.size(); ++i) {
        const Base::Json hers = ana.stream[i].data.Get();
        const Base::Json his = ben.stream[i].data.Get();
        for (const char* secret : {"tiles", "playableTiles", "tilesToDraw", "playableTile"}) {
            // A field that is null for both gives nothing to compare, so it is not counted either.
            if (!hers.contains(secret) || (hers[secret].is_null() && his[secret].is_null()))
                continue;
            ++secrets;
            EXPECT_NE(hers[secret], his[secret]);
            // Both may see tiles in the same message as long as they differ. The other three
            // fields concern one player at a time, so at least one side must see null.
            EXPECT_TRUE(secret == std::string("tiles") || hers[secret].is_null() || his[secret].is_null());
        }
    }
    // Without this count the test could pass by having compared nothing.
    EXPECT_GT(secrets, 10);
}

TEST(Rooms, LetABotPlayForTheAbsentUntilHeComesBackOrHisTimeIsUp)
{
    TestBackend backend;
    // In milliseconds. The test spends the bank in steps, from 20000 to 15000 to 10000, and then
    // lets the rest run out.
    backend.backend.timers.timeBank = 20000;
    TestPlayer ana(backend);
    ana.plays = false;
    ana.Search(2);
    const auto hasTimedOut = [&ana] { return HasHeard(ana, ServerMessageType::PLAYER_TIMEOUT); };
    ASSERT_TRUE(backend.clock->AdvanceUntil(hasTimedOut, 5min));
    // Relies on the wait stopping as soon as the timeout is heard, while that message is still the
    // last one.
    EXPECT_EQ(Base::FromJson<PlayerTimeoutData>(ana.stream.back().data).timebankLeft, 20000);

    // Back after five seconds, and away again: the bank has shrunk.
    backend.clock->Advance(5s);
    ana.Ask(ana.room, QStringLiteral("gmsg.in"), {{"type", 2}, {"data", Base::Json::object()}});
    EXPECT_TRUE(HasHeard(ana, ServerMessageType::PLAYER_CAMEBACK));
    // hasTimedOut would otherwise still find the first timeout and not wait for the second.
    ana.stream.clear();
    ASSERT_TRUE(backend.clock->AdvanceUntil(hasTimedOut, 5min));
    EXPECT_EQ(Base::FromJson<PlayerTimeoutData>(ana.stream.back().data).timebankLeft, 15000);

    // His connection breaks; he returns to the whole table, at the head of a new stream.
    ana.Disconnect();
    backend.clock->Advance(5s);
    ana.Enter(QStringLiteral("/pellworth"));
    const Base::Json state = ana.Ask(QStringLiteral("/pellworth"), QStringLiteral("getst")).Get()["data"];
    EXPECT_EQ(u'/' + QString::fromStdString(state["currentRoomId"].get<std::string>()), ana.room);
    EXPECT_EQ(state["currentRoomType"], "matchmaking");
    ana.Enter(ana.room);
    EXPECT_EQ(ana.Last(QStringLiteral("rconn.ok")).Get()["state"], "ready");
    // Asked by hand, because the clock stands still here and nothing put off by Later can run.
    ana.Ask(ana.room, QStringLiteral("rrdy"));
    ASSERT_FALSE(ana.stream.empty());
    ASSERT_EQ(ana.stream.front().type, static_cast<int>(ServerMessageType::STATE));
    const GameState table = Base::FromJson<StateData>(ana.stream.front().data).state;
    EXPECT_EQ(table.timebankLeft, 10000);
    // The state that ana returns to still marks her as replaced: being connected again does not by
    // itself end the absence.
    EXPECT_TRUE(table.replacedUsers.Get(ana.id));

    // He stays away.
    ASSERT_TRUE(backend.clock->AdvanceUntil([&ana] { return ana.Count(QStringLiteral("force_dc")) > 0; }, 11s));
    EXPECT_EQ(ana.Last(QStringLiteral("force_dc")).Get()["reason"], "inactivity");
    EXPECT_EQ(backend.backend.rooms.RoomOf(ana.id), nullptr);
    ExpectSoundStream(ana);
}

TEST(Rooms, TakeATournamentsEntryOnceAndCountWhoeverLeavesAsALoser)
{
    TestBackend backend;
    const QString sprint = QStringLiteral("4100-harbour-sprint");
    TestPlayer ana(backend);
    TestPlayer ben(backend);
    const auto play = [&](const std::vector<TestPlayer*>& players) {
        // Everybody searches before the clock moves. Waiting inside this loop would let time pass
        // between the searches.
        for (TestPlayer* player : players) {
            player->stream.clear();
            player->Ask(QStringLiteral("/pellworth"), QStringLiteral("rsrch"),
                        {{"presetId", sprint.toStdString()}, {"customPool", {{"settings", Base::Json::array()}}}});
        }
        // More than three messages in a freshly cleared stream are taken as a match under way.
        for (TestPlayer* player : players)
            ASSERT_TRUE(backend.clock->AdvanceUntil([&] { return player->stream.size() > 3; }, 1min));
    };
    play({&ana});
    // The 5000 chips of a new account less an entry of 100.
    EXPECT_EQ(ChipsOf(backend, ana), 4900);
    ana.Ask(ana.room, QStringLiteral("rleav"));
    const auto& stats = backend.backend.accounts.Find(ana.id)->stats.games.pellworth;
    EXPECT_EQ(stats.gamesPlayed, 1);
    EXPECT_EQ(stats.statsByMode.draw->gamesLeft, 1);
    play({&ana, &ben});
    // A second charge would leave ana with 4800, while ben pays for the first time.
    EXPECT_EQ(ChipsOf(backend, ana), 4900);
    EXPECT_EQ(ChipsOf(backend, ben), 4900);
    for (TestPlayer* player : {&ana, &ben})
        player->Ask(player->room, QStringLiteral("rleav"));

    // The round ends: its ranking stays until the next one, which costs again.
    const auto get = [&](const QString& path) {
        return Base::ParseJson(backend.Ask("GET", path, ana.token).body).Get();
    };
    const auto isEntered = [&] {
        return get(QStringLiteral("/games/tournaments/promo"))[0]["info"]["tileData"]["registered"];
    };
    const auto ranking = [&] {
        return get(QStringLiteral("/leaderboard/unite/tournament?secondId=") + sprint)["0"]["leaderboard"]["rankings"];
    };
    EXPECT_EQ(isEntered(), true);
    backend.clock->Advance(49min);
    const Base::Json last = ranking();
    EXPECT_GT(last.size(), 20);
    // The round closes within these five minutes: ana is no longer entered, yet a ranking of the
    // same length is still shown.
    backend.clock->Advance(5min);
    EXPECT_EQ(isEntered(), false);
    EXPECT_EQ(ranking().size(), last.size());
    backend.clock->Advance(30min);
    EXPECT_NE(ranking()[0]["profile"]["id"], last[0]["profile"]["id"]) << "others are good today";
}

TEST(Rooms, HoldDuelsForOneGuest)
{
    TestBackend backend;
    TestPlayer host(backend);
    TestPlayer guest(backend);
    // Makes a custom room, joins it and invites the guest to seat 1. The host calls Join directly
    // because the room comes in the answer to the request, not through an rfound event.
    const auto create = [&] {
        const Base::Json choices = Base::Json::array({{{"id", "game.mode"}, {"value", "all_fives"}},
                                                      {{"id", "transactions.bet"}, {"value", 1000}},
                                                      {{"id", "transactions.reward"}, {"value", 1000000}}});
        const Base::JsonValue answer = host.Ask(QStringLiteral("/pellworth"), QStringLiteral("rcrt.cus"),
                                                {{"presetId", "default"}, {"overrideSettings", choices}});
        host.Join(answer.Get()["data"]);
        return host.Ask(host.room, QStringLiteral("rinv"), {{"playerId", guest.id.toStdString()}, {"seatId", 1}})
            .Get()["status"];
    };
    const auto guestsSeat = [&host] { return host.Last(QStringLiteral("rupd")).Get()["tables"][0]["seats"][1]; };

    // Declined: the seat is free, and the host can tell.
    ASSERT_EQ(create(), "ok");
    const Base::Json invitation = guest.Last(QStringLiteral("rinvrec")).Get();
    EXPECT_EQ(invitation["profile"]["id"], host.id.toStdString());
    EXPECT_EQ(invitation["gameMode"], "all_fives");
    EXPECT_EQ(invitation["bet"], 1000);
    // The reward of 1000000 that the host asked for has no effect: two bets of 1000 make 2000, of
    // which 1900 are paid out.
    EXPECT_EQ(invitation["reward"]["amount"], 1900);
    EXPECT_FALSE(guestsSeat()["reserved"].is_null());
    guest.Ask(QStringLiteral("/"), QStringLiteral("rinvdec"), {{"roomId", invitation["roomId"]}});
    EXPECT_TRUE(guestsSeat()["reserved"].is_null());

    // Cancelled by its host: there is nothing to come to.
    ASSERT_EQ(create(), "ok");
    const Base::Json late = guest.Last(QStringLiteral("rinvrec")).Get();
    host.Ask(host.room, QStringLiteral("rleav"));
    guest.Enter(u'/' + QString::fromStdString(late["roomId"].get<std::string>()));
    EXPECT_EQ(guest.Count(QStringLiteral("rconn.rej")), 1);

    // Accepted.
    ASSERT_EQ(create(), "ok");
    // Nobody calls Join for the guest, so the room is set by hand. This must come before rjoin,
    // since Ask numbers a request differently in the player's own room.
    guest.room = host.room;
    guest.Enter(guest.room);
    EXPECT_EQ(guest.Ask(guest.room, QStringLiteral("rjoin"), {{"tableId", nullptr}, {"seatId", 1}}).Get()["status"],
              "ok");
    EXPECT_FALSE(guestsSeat()["player"].is_null());
    ASSERT_TRUE(backend.clock->AdvanceUntil([&host] { return HasHeard(host, ServerMessageType::MATCH_END); }, 2h));
    // The two start with 10000 together, stake 2000 and get 1900 back, which leaves 9900. The sum
    // also shows that the declined and the cancelled room kept no bet.
    EXPECT_EQ(ChipsOf(backend, host) + ChipsOf(backend, guest), 10000 - 2000 + 1900);
}

// Whatever people do, everybody can go on playing, and no room is left behind.
TEST(Rooms, OutliveTheirPlayersMoods)
{
    for (quint32 seed = 1; seed <= 15; ++seed) {
        // Names the seed when a check fails. The backend and the choices below both draw from it,
        // so the same seed repeats the run.
        SCOPED_TRACE(seed);
        TestBackend backend(seed);
        Base::Random chance(seed);
        // Held by pointer, since lines and delayed actions capture a player's address, which must
        // not change as the vector grows. Declared after the backend, so the players are destroyed
        // first and can still disconnect from it.
        std::vector<std::unique_ptr<TestPlayer>> players;
        for (int i = 0; i < 4; ++i)
            players.push_back(std::make_unique<TestPlayer>(backend));
        for (int step = 0; step < 150; ++step) {
            TestPlayer& player = *players[static_cast<std::size_t>(chance.Next(4))];
            // The numbers 6 and 7 fall to the default, so about a quarter of the steps start a
            // search. Asking in a room without an open line does nothing.
            switch (chance.Next(8)) {
            case 0: player.Ask(player.room, QStringLiteral("rleav")); break;
            case 1: player.Disconnect(); break;
            case 2: player.Ask(player.room, QStringLiteral("rematch")); break;
            case 3: player.plays = !player.plays; break;
            case 4: player.Ask(player.room, QStringLiteral("rrdy")); break;
            case 5:
                player.Enter(QStringLiteral("/pellworth"));
                if (!player.room.isEmpty())
                    player.Enter(player.room);
                break;
            default: player.Enter(QStringLiteral("/pellworth")); player.Search(chance.Next(2) == 0 ? 2 : 4);
            }
            backend.clock->Advance(Base::Milliseconds(chance.Next(30000)));
        }
        for (const auto& player : players)
            player->Disconnect();
        backend.clock->Advance(30min);
        EXPECT_EQ(backend.backend.rooms.Count(), 0);
        for (const auto& player : players) {
            // The steps above may have used up the wallet and left plays switched off, and either
            // could keep the last match from being played.
            backend.backend.accounts.Find(player->id)->wallet.chips = 1000;
            player->plays = true;
            player->Enter(QStringLiteral("/pellworth"));
            player->stream.clear();
            player->Search(2);
        }
        for (const auto& player : players) {
            ASSERT_TRUE(
                backend.clock->AdvanceUntil([&player] { return HasHeard(*player, ServerMessageType::MATCH_END); }, 2h));
        }
    }
}

}  // namespace Norvane::Tests
