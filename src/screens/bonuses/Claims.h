#pragma once

#include "base/time/Clock.h"

#include <QString>

namespace Norvane::UI::Bonuses {

/// How long a player looks at the loader for a claim. It may still wait for the connection then; he need not.
constexpr Base::Milliseconds patience{10000};

/// "01:30:00". Whole days count as hours.
inline QString ClockText(qint64 seconds)
{
    return QStringLiteral("%1:%2:%3")
        .arg(seconds / 3600, 2, 10, QLatin1Char('0'))
        .arg(seconds / 60 % 60, 2, 10, QLatin1Char('0'))
        .arg(seconds % 60, 2, 10, QLatin1Char('0'));
}

}  // namespace Norvane::UI::Bonuses
