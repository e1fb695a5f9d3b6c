#pragma once

#include <QString>

namespace Norvane::UI::Widgets {

/// A large amount as a short label: 250K, 1.5M, 12.35B. Amounts below 100,000 and from 10^12 on are written out.
QString AbbreviateNumber(qint64 numberToFormat, const QString& decimalSeparator);

}  // namespace Norvane::UI::Widgets
