/*
 * Counts from the moment of the call and shows the passed time as text.
 */
#include "screens/match/ElapsedTime.h"

namespace Norvane::Games::Match {

QString MinutesAndSeconds(std::chrono::seconds time)
{
    // Minutes are not wrapped here: 3725 seconds gives "62:05".
    return QStringLiteral("%1:%2")
        .arg(time.count() / 60, 2, 10, QLatin1Char('0'))
        .arg(time.count() % 60, 2, 10, QLatin1Char('0'));
}

Base::Disposable FollowElapsedTime(const std::shared_ptr<Base::Clock>& clock, std::function<void(const QString&)> show)
{
    // A weak pointer, so the callback does not keep the clock alive; 3600 seconds wraps to
    // "00:00".
    const auto tick = [clock = std::weak_ptr(clock), start = clock->Now(), show = std::move(show)] {
        if (const auto running = clock.lock())
            show(MinutesAndSeconds(std::chrono::duration_cast<std::chrono::seconds>(running->Now() - start) %
                                   std::chrono::hours(1)));
    };
    tick();
    return clock->Every(std::chrono::seconds(1), tick);
}

}  // namespace Norvane::Games::Match
