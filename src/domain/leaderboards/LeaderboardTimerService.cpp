/*
 * Works out the next weekly reset from server time every second and reports a new week when that
 * moment moves forward.
 */
#include "domain/leaderboards/LeaderboardTimerService.h"

#include "domain/utils/TimeService.h"

namespace Norvane::Domain::Leaderboards {

namespace {

qint64 NextReset(qint64 now)
{
    constexpr qint64 day = 24 * 60 * 60;
    constexpr qint64 pastMidnight = 60;
    constexpr qint64 thursday = 3;  // the first day of all, counted from Monday
    const qint64 today = (now - pastMidnight) / day;
    // Day 0 was a Thursday: 0 + 7 - 3 gives day 4, a Monday. On a Monday the remainder is 0, which
    // leads to the Monday after.
    return (today + 7 - (today + thursday) % 7) * day + pastMidnight;
}

}  // namespace

LeaderboardTimerService::LeaderboardTimerService(std::shared_ptr<Utils::TimeService> time)
    : time_(std::move(time)), reset_(NextReset(time_->GetServerTimeS()))
{
    Tick();
    Own(time_->GetClock()->Every(Seconds(1), [this] { Tick(); }));
}

void LeaderboardTimerService::Tick()
{
    const qint64 now = time_->GetServerTimeS();
    const qint64 ended = std::exchange(reset_, NextReset(now));
    timeLeft_ = Seconds(reset_ - now);
    if (ended < reset_)
        onTimerEnd_.OnNext();
}

}  // namespace Norvane::Domain::Leaderboards
