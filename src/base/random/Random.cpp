/*
 * Draws numbers from a Mersenne Twister, with a range reduction of its own.
 */
#include "base/random/Random.h"

#include "base/exceptions/Exception.h"

namespace Norvane::Base {

Random::Random() : generator_(std::random_device()()) {}

int Random::Next(int from, int to)
{
    if (to <= from)
        throw ArgumentException(QStringLiteral("an empty range holds no number"));
    // The standard distributions differ between libraries; this draw does not.
    const auto range = static_cast<quint32>(static_cast<qint64>(to) - from);
    // This is 2^32 modulo range. For a range of 6 it is 4: the values 0 to 3 are drawn again, and
    // the 4294967292 others divide evenly by 6.
    const quint32 unfair = (0u - range) % range;
    quint32 value = generator_();
    while (value < unfair)
        value = generator_();
    return static_cast<int>(from + static_cast<qint64>(value % range));
}

double Random::NextDouble() { return generator_() / 4294967296.0; }

}  // namespace Norvane::Base
