/*
 * Checks the countdown to the weekly leaderboard reset on a manual clock, including jumps of the
 * device time between ticks.
 */
#include "base/time/ManualClock.h"
#include "domain/leaderboards/LeaderboardTimerService.h"
#include "domain/utils/TimeService.h"

#include <gtest/gtest.h>

namespace Norvane::Domain::Leaderboards {

TEST(LeaderboardTimer, CountsToMondayWhateverTheDeviceHasSleptThrough)
{
    const auto at = [](const char* time) {
        return QDateTime::fromString(QString::fromLatin1(time), Qt::ISODate).toMSecsSinceEpoch();
    };
    constexpr std::chrono::seconds week = std::chrono::days(7);
    const auto clock = std::make_shared<Base::ManualClock>(at("2026-03-01T23:00:00Z"));  // a Sunday
    LeaderboardTimerService timer(std::make_shared<Utils::TimeService>(clock));
    int resets = 0;
    timer.Own(timer.OnTimerEnd().SafeSubscribe([&resets] { ++resets; }));
    const auto left = [&timer] { return *timer.TimeLeft().Latest(); };
    // From 23:00 to midnight is 60 minutes, so 61 puts the reset at 00:01 UTC on Monday.
    EXPECT_EQ(left(), std::chrono::minutes(61));
    clock->SetDeviceTimeMs(at("2026-03-02T00:00:58Z"));
    // The jump leads to 00:00:58 and this second to 00:00:59, one second before the reset.
    clock->Advance(std::chrono::seconds(1));
    EXPECT_EQ(left(), std::chrono::seconds(1));
    EXPECT_EQ(resets, 0);
    clock->Advance(std::chrono::seconds(2));
    EXPECT_EQ(left(), week - std::chrono::seconds(1));
    EXPECT_EQ(resets, 1);
    // Wednesday of the following week: the reset of Monday the 9th fell inside the jump and is
    // still reported, once.
    clock->SetDeviceTimeMs(at("2026-03-11T12:00:00Z"));
    clock->Advance(std::chrono::seconds(3));
    EXPECT_EQ(resets, 2);
}

}  // namespace Norvane::Domain::Leaderboards
