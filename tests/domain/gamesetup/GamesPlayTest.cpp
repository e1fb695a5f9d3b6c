/*
 * Runs one player through a whole match against a fake server, from the search to the end of the
 * game. Server and player share one manual clock, so the test moves time forward itself and checks
 * the client state, the room and what the server received.
 */
#include "base/log/Log.h"
#include "domain/gamesetup/GamesPlayFixture.h"

#include <gtest/gtest.h>

namespace Norvane::Tests {

using Domain::GameSetup::GamesPlayClient::EGameClientState;
using Domain::GameSetup::Room::ERoomState;
using namespace std::chrono_literals;

class GamesPlayTest : public testing::Test {
protected:
    // Has to stand before the server and the player, which are both built from it.
    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    FakeGameServer server{clock};
    Player me{clock, server, QStringLiteral("me")};

    bool Reaches(EGameClientState state, Base::Milliseconds limit = 30s)
    {
        return clock->AdvanceUntil([&] { return me.State() == state; }, limit);
    }
};

TEST_F(GamesPlayTest, FindsAndPlaysAMatch)
{
    const auto search = me.Search();
    ASSERT_TRUE(Reaches(EGameClientState::Searching));
    // The search task is already complete while the client is still searching: it covers starting
    // the search, not finding a match.
    EXPECT_TRUE(search.IsCompleted() && !search.IsFaulted());
    ASSERT_TRUE(Reaches(EGameClientState::Active));
    EXPECT_EQ(me.Room()->CurrentState(), ERoomState::Ready);
    clock->Advance(1s);
    EXPECT_EQ(me.navigator->visits, std::vector<QString>{QStringLiteral("Domino")});
    EXPECT_EQ(server.Received(QStringLiteral("rrdy")), 1);
    clock->Advance(30s);
    EXPECT_EQ(server.matchesEnded, 1);
}

}  // namespace Norvane::Tests
