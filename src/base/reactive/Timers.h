#pragma once

#include "base/reactive/Observable.h"
#include "base/time/Clock.h"

namespace Norvane::Base {

/// Ticks once after the delay with 0, then, given a period, with 1, 2, 3 ...
Observable<qint64> Timer(std::shared_ptr<Clock> clock, Milliseconds delay, Milliseconds period = Milliseconds(0));

}  // namespace Norvane::Base
