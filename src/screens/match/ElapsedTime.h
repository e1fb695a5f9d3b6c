#pragma once

#include "base/time/Clock.h"

#include <QString>

namespace Norvane::Games::Match {

/// "02:05"; an hour and more counts on in minutes.
QString MinutesAndSeconds(std::chrono::seconds time);

/// Tells how long it has been, at once and then every second, from 00:00 to 59:59 and round again.
Base::Disposable FollowElapsedTime(const std::shared_ptr<Base::Clock>& clock, std::function<void(const QString&)> show);

}  // namespace Norvane::Games::Match
