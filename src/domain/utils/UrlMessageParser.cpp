/*
 * Searches a message with one pattern, built on first use and shared by later calls, and returns
 * its captures.
 */
#include "domain/utils/UrlMessageParser.h"

#include <QRegularExpression>

namespace Norvane::Domain::Utils {

UrlMessageData UrlMessageParser::ParseUrlMessage(const QString& message) const
{
    static const QRegularExpression pattern(
        QStringLiteral(
            R"(url=(https:\/\/[\w\-_]+(\.[\w\-_]+)+([\w\-\.,@?^=%&amp;:/~\+#]*[\w\-\@?^=%&amp;/~\+#])?),\s*text=([^,]+))"),
        QRegularExpression::UseUnicodePropertiesOption);  // addresses have letters of every language
    const QRegularExpressionMatch match = pattern.match(message);
    // Groups 2 and 3 lie inside the address, hence 4 for the caption, which ends before the next
    // comma.
    return {match.captured(1), match.captured(4), match.captured(0)};
}

}  // namespace Norvane::Domain::Utils
