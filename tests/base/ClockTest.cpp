/*
 * Checks two promises of the manual clock: a callback may cancel another that is due at the same
 * moment, and whoever still waits is released when the clock is destroyed.
 */
#include "base/task/MainThread.h"
#include "base/time/ManualClock.h"

#include <gtest/gtest.h>

namespace Norvane::Base {
namespace {

using namespace std::chrono_literals;

// The coroutine holds its copy of the pointer until it ends, so use_count tells how many still
// wait.
Task<> Keep(std::shared_ptr<int>, Task<> wait) { co_await wait; }

TEST(ClockTest, ACallbackMayEndTheNextOne)
{
    ManualClock clock;
    int calls = 0;
    std::array<Disposable, 3> next;
    const auto endNext = [&](std::size_t which) {
        return [&, which](auto...) {
            ++calls;
            next[which].Dispose();
        };
    };
    const auto fail = [&](auto...) { ADD_FAILURE(); };
    const Disposable timer = clock.After(10ms, endNext(0));
    const Disposable frame = clock.EachFrame(endNext(1));
    const Disposable frameEnd = clock.AtEndOfFrame(endNext(2));
    // Filled before the clock advances, so each first callback finds its successor to dispose of.
    next = {clock.After(10ms, fail), clock.EachFrame(fail), clock.AtEndOfFrame(fail)};
    clock.Advance(20ms);
    EXPECT_EQ(calls, 3);
}

TEST(ClockTest, LetsGoOfWhoeverStillWaits)
{
    const auto kept = std::make_shared<int>();
    {
        ManualClock clock;
        Keep(kept, clock.NextFrame()).Forget();
        Keep(kept, clock.Delay(10ms)).Forget();
        // One owner here and one in each waiting coroutine.
        EXPECT_EQ(kept.use_count(), 3);
    }
    MainThread::RunPosted();
    EXPECT_EQ(kept.use_count(), 1);
}

}  // namespace
}  // namespace Norvane::Base
