#pragma once

#include <QRegularExpression>
#include <QVersionNumber>

namespace Norvane::Domain::Utils {

/// The first "1.2.3" in a text; a null version when there is none.
inline QVersionNumber VersionIn(const QString& text)
{
    static const QRegularExpression pattern(QStringLiteral("[0-9]+\\.[0-9]+\\.[0-9]+"));
    return QVersionNumber::fromString(pattern.match(text).captured());
}

}  // namespace Norvane::Domain::Utils
