// What the people of the town promise by being there, and what they remember.

#include "backend/TestPlayer.h"
#include "domain/chat/PrivateConversation.h"
#include "standin/chat/Letters.h"
#include "standin/players/Bonds.h"
#include "standin/players/Kept.h"

#include <gtest/gtest.h>

#include <QTemporaryDir>

namespace Norvane::Tests {

using namespace std::chrono_literals;
using Domain::Domino::ServerMessageType;
using Domain::Profile::FriendRequestStatus;
using Standin::Account;
using Standin::Correspondence;

namespace {

// Returns the first match in the order of the accounts. The end of the list is not checked, so at
// least one neighbour must be in the wanted state.
const Account& Neighbour(TestBackend& backend, bool isOnline)
{
    const auto& all = backend.backend.accounts.All();
    return std::find_if(all.begin(), all.end(),
                        [&](const auto& entry) {
                            return entry.second.isNeighbour && backend.backend.IsOnline(entry.second) == isOnline;
                        })
        ->second;
}

std::vector<Correspondence> LettersOf(TestBackend& backend, const QString& id)
{
    return Standin::Kept<std::vector<Correspondence>>(backend.backend.accounts, QStringLiteral("letters"))
        .Of(*backend.backend.accounts.Find(id));
}

// The timestamp is taken from the test's manual clock, not from the real time.
QByteArray Letter(const TestBackend& backend, const char* text)
{
    return Base::JsonText(Base::Json{{"data", {{"body", text}}}, {"timestamp", backend.clock->DeviceTimeMs()}});
}

}  // namespace

TEST(Town, PlaysWithThePlayersAndNeverKeepsThemWaiting)
{
    TestBackend backend;
    for (const int count : {2, 4}) {
        TestPlayer ana(backend);
        ana.Search(count);
        Base::Milliseconds asked{0};
        Base::Milliseconds longest{0};
        std::size_t read = 0;
        // Measures as well as waits: it is called while the clock advances, so a message is seen
        // close to the time it arrives. The index read makes sure that none is timed twice. A
        // request at 12 s with its notification at 15 s makes a wait of 3 s.
        const auto hasEnded = [&] {
            for (; read < ana.stream.size(); ++read) {
                const auto type = static_cast<ServerMessageType>(ana.stream[read].type);
                if (type == ServerMessageType::TILE_PLAY_REQUEST)
                    asked = backend.clock->Now();
                else if (type == ServerMessageType::TILE_PLAY_NOTIFICATION)
                    longest = std::max(longest, backend.clock->Now() - asked);
            }
            // The check of read comes first, because back() must not be called on an empty stream.
            return read > 0 && ana.stream.back().type == static_cast<int>(ServerMessageType::MATCH_END);
        };
        // The room is looked up without a null check below, so the match has to be under way
        // first.
        ASSERT_TRUE(backend.clock->AdvanceUntil(
            [&] { return backend.backend.rooms.RoomOf(ana.id) && !ana.stream.empty(); }, 1min));
        std::set<QString> people;
        const auto seats = backend.backend.rooms.RoomOf(ana.id)->Model().tables.back().seats;
        for (const auto& seat : seats) {
            // A set drops duplicates, so its size equals the number of seats only if nobody sits
            // in two of them.
            people.insert(seat.player->id);
            if (seat.player->id == ana.id)
                continue;
            const Account* neighbour = backend.backend.accounts.Find(seat.player->id);
            ASSERT_TRUE(neighbour && neighbour->isNeighbour);
            EXPECT_TRUE(backend.backend.IsOnline(*neighbour));
            EXPECT_LT(neighbour->xp.level, 12) << "she is new";
            EXPECT_EQ(seat.player->profile.username, neighbour->profile.username.currentUsername);
        }
        EXPECT_EQ(people.size(), seats.size());
        ASSERT_TRUE(backend.clock->AdvanceUntil(hasEnded, 2h));
        // The longest wait includes ana's own moves, which come after 10 ms, so the bound is
        // really about her neighbours.
        EXPECT_LT(longest, 10s);
    }
}

TEST(Town, IsQuietTowardsANewcomerAndTellsWhatItHasAchieved)
{
    // The third argument makes this backend lively, unlike those of the other tests, and still
    // only one conversation may reach the newcomer.
    TestBackend backend(1, {}, true);
    const TestPlayer ana(backend);
    const auto get = [&](const QString& path) {
        return Base::ParseJson(backend.Ask("GET", path, ana.token).body).Get();
    };
    const Base::Json conversations = get(QStringLiteral("/chat/private/"))["conversations"];
    ASSERT_EQ(conversations.size(), 1);
    EXPECT_EQ(conversations[0]["isAdmin"], true);
    // Allows the conversation to be at most one second old.
    EXPECT_GE(conversations[0]["createdAt"], backend.clock->DeviceTimeMs() - 1000);

    int achieved = 0;
    for (const auto& [id, account] : backend.backend.accounts.All()) {
        if (!account.isNeighbour)
            continue;
        const auto& draw = account.stats.games.pellworth.statsByMode.draw;
        for (const Base::Json& challenge : get(QStringLiteral("/challenges/find/") + id)) {
            if (challenge["id"] == "winGameDraw") {
                // Progress stops at 100, so 130 wins still show 100. A neighbour without any
                // statistics for this mode counts as having 0 wins.
                EXPECT_EQ(challenge["currentProgress"], std::min(draw ? draw->gamesWon : 0, 100));
            }
            achieved += challenge["levelsCompleted"].get<int>();
        }
    }
    // Summed over all neighbours and all their challenges, so a single neighbour may well have
    // achieved nothing.
    EXPECT_GT(achieved, 100);
}

TEST(Town, HasPinnedConversationsOnTopBelowTheHouses)
{
    TestBackend backend;
    const TestPlayer ana(backend);
    const auto list = [&] {
        return Base::ParseJson(backend.Ask("GET", QStringLiteral("/chat/private/"), ana.token).body)
            .Get()["conversations"];
    };
    // Pins the conversation at the very end, so that it has to move to reach the top.
    const QString last = QString::fromStdString(list().back()["id"]);
    EXPECT_EQ(
        backend.Ask("POST", QStringLiteral("/chat/private/pin/") + last, ana.token, R"({"displayOrder": 1})").status,
        200);
    std::string order;
    // Writes one letter per conversation, in the order of the list. The admin's is tested first
    // and gives h even if it has a displayOrder too; p stands for pinned and a dot for the rest.
    for (const Base::Json& conversation : list())
        order += conversation["isAdmin"] == true ? 'h' : conversation["displayOrder"] > 0 ? 'p' : '.';
    EXPECT_EQ(order.substr(0, 5), "hppp.");
    // The prefix alone would miss a pinned conversation further down. With this check the three at
    // positions 1 to 3 are the only ones.
    EXPECT_EQ(order.find_last_of('p'), 3);
}

TEST(Town, RemembersAfterAnEndWhatWasBegunBefore)
{
    const QTemporaryDir folder;
    QString id;
    QString token;
    QString friendId;
    qint64 vipUntil = 0;
    {
        // The scope ends this backend before another one opens the same folder. What is needed
        // afterwards is kept in the variables outside, since the accounts go with the backend.
        TestBackend backend(1, folder.path());
        TestPlayer ana(backend);
        id = ana.id;
        token = ana.token;
        // Neighbour returns a const reference, so the account is looked up again by id to be
        // changed. It is one that is offline, so it cannot answer as somebody online would.
        Account& other = *backend.backend.accounts.Find(Neighbour(backend, false).id);
        friendId = other.id;
        EXPECT_EQ(backend.Ask("POST", QStringLiteral("/social/friends/inGame/invite/") + friendId, token).status, 200);
        EXPECT_EQ(
            backend.Ask("POST", QStringLiteral("/chat/private/") + friendId, token, Letter(backend, "hello")).status,
            200);
        Domain::Items::Item vip;
        vip.type = Domain::Items::ItemType::Vip;
        vip.lifeTime = 1000000;
        backend.backend.ledger.Give(other, vip);
        // Compared after the restart, to show that what a neighbour was given is kept as well.
        vipUntil = other.profile.vip.GetExpireAt();

        ana.Search(2);
        ASSERT_TRUE(backend.clock->AdvanceUntil([&] { return !ana.stream.empty(); }, 1min));
        // The entry of 100 is paid and the match has begun, but the scope ends before the match
        // does.
        EXPECT_EQ(backend.backend.accounts.Find(id)->wallet.chips, 4900);
    }
    // Another seed, so that what is made anew need not resemble what the first backend made.
    // Whatever agrees below must come from the folder.
    TestBackend later(2, folder.path());
    // The entry of the unfinished match is given back: 4900 and 100 make 5000.
    EXPECT_EQ(later.backend.accounts.Find(id)->wallet.chips, 5000) << "the match will never end";
    EXPECT_EQ(later.backend.accounts.Find(friendId)->profile.vip.GetExpireAt(), vipUntil);
    const Standin::Bonds bonds(later.backend.accounts);
    // The request was still open when the first backend ended. Either answer will do, as long as
    // the state is no longer Pending.
    EXPECT_TRUE(later.clock->AdvanceUntil(
        [&] { return bonds.Between(*later.backend.accounts.Find(id), friendId).state != FriendRequestStatus::Pending; },
        5min));
    const auto isAnswered = [&] {
        for (const Correspondence& letters : LettersOf(later, id)) {
            // Two letters are the one written before the end and the reply to it.
            if (letters.otherId == friendId && letters.letters.size() == 2)
                return true;
        }
        return false;
    };
    EXPECT_TRUE(later.clock->AdvanceUntil(isAnswered, 2h));
    // Gives the town two more hours in which notes could spread to other neighbours by mistake.
    later.clock->Advance(2h);
    const auto& all = later.backend.accounts.All();
    // Counts the neighbours that have notes. Only the one who got the invitation, the letter and
    // the gift may have them.
    EXPECT_EQ(std::count_if(all.begin(), all.end(),
                            [](const auto& entry) { return entry.second.isNeighbour && !entry.second.notes.empty(); }),
              1)
        << "all others are made anew";
}

}  // namespace Norvane::Tests
