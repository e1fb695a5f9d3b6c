/*
 * Turns text into a GUID and puts ids in order. The constructor checks the form first, so that
 * stripping and regrouping work on exactly 32 hex digits.
 */
#include "domain/core/Id.h"

#include "base/exceptions/Exception.h"

#include <QRegularExpression>

namespace Norvane::Domain::Core {

Id::Id(const QString& text)
{
    static const QRegularExpression form(QStringLiteral("^(?:[0-9a-f]{32}|[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}|"
                                                        "\\{[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}\\}|"
                                                        "\\([0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}\\))$"),
                                         QRegularExpression::CaseInsensitiveOption);
    if (!form.match(text).hasMatch())
        throw Base::ArgumentException(QStringLiteral("this text is no id"));
    QString digits = text;
    digits.removeIf([](QChar c) { return !c.isLetterOrNumber(); });
    // From the back, so that no insertion shifts the places still to come: the dashes end up at
    // 23, 18, 13 and 8.
    for (const int place : {20, 16, 12, 8})
        digits.insert(place, QLatin1Char('-'));
    value_ = QUuid::fromString(digits);
}

// The bytes stand in the order of the text and compare as unsigned.
std::strong_ordering operator<=>(const Id& left, const Id& right)
{
    // QUuid's own order puts the variant first.
    return left.value_.toRfc4122().compare(right.value_.toRfc4122()) <=> 0;
}

}  // namespace Norvane::Domain::Core
