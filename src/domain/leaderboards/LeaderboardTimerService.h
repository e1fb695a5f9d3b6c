#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "base/reactive/Subject.h"

#include <chrono>

namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::Domain::Leaderboards {

/// Counts down to the moment at which the week's leaderboards begin anew: Monday, one minute past midnight, UTC.
class LeaderboardTimerService : public Base::Owner {
public:
    using Seconds = std::chrono::seconds;

    explicit LeaderboardTimerService(std::shared_ptr<Utils::TimeService> time);

    Base::Observable<Seconds> TimeLeft() const { return timeLeft_; }
    /// Once for each new week.
    Base::Observable<Base::Unit> OnTimerEnd() const { return onTimerEnd_; }

private:
    void Tick();

    std::shared_ptr<Utils::TimeService> time_;
    qint64 reset_ = 0;  ///< Unix seconds
    Base::ReactiveProperty<Seconds> timeLeft_{Seconds(0)};
    Base::Subject<> onTimerEnd_;
};

}  // namespace Norvane::Domain::Leaderboards
