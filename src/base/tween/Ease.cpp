/*
 * Evaluates a cubic Hermite curve through keys, taking each key's slope from its neighbours.
 */
#include "base/tween/Ease.h"

namespace Norvane::Base {

// At either end the key stands in for its missing neighbour. For keys (0,0), (1,2), (3,3) the
// middle slope is 3 / 3 = 1.
double KeyCurve::Slope(std::size_t key) const
{
    const Key& before = keys_[key == 0 ? 0 : key - 1];
    const Key& after = keys_[key + 1 == keys_.size() ? key : key + 1];
    return after.time > before.time ? (after.value - before.value) / (after.time - before.time) : 0;
}

double KeyCurve::operator()(double time) const
{
    if (keys_.empty())
        return time;
    if (time <= keys_.front().time)
        return keys_.front().value;
    if (time >= keys_.back().time)
        return keys_.back().value;
    // Time now lies strictly between the first and last key, so the search ends and span is above
    // zero.
    std::size_t next = 1;
    while (keys_[next].time < time)
        ++next;
    const Key& from = keys_[next - 1];
    const Key& to = keys_[next];
    const double span = to.time - from.time;
    const double t = (time - from.time) / span;
    const double t2 = t * t;
    const double t3 = t2 * t;
    return (2 * t3 - 3 * t2 + 1) * from.value + (t3 - 2 * t2 + t) * span * Slope(next - 1) +
           (3 * t2 - 2 * t3) * to.value + (t3 - t2) * span * Slope(next);
}

}  // namespace Norvane::Base
