#pragma once

#include "standin/http/HttpMessages.h"

#include <algorithm>

// What is accepted of what players write.

namespace Norvane::Standin {

/// Everybody keeps messages by the time that their writer's client has given them, unless that cannot be.
inline qint64 TrustedTime(qint64 written, qint64 now)
{
    constexpr qint64 onTheWay = 60000;
    constexpr qint64 fastClock = 3000;
    return std::clamp(written, now - onTheWay, now + fastClock);
}

inline void CheckLength(const QString& text)
{
    constexpr qsizetype longest = 4000;
    if (text.size() > longest)
        throw Refusal(QStringLiteral("notValid"));
}

}  // namespace Norvane::Standin
