/*
 * Takes a link's query apart into a path and a JSON object of texts. The query is decoded as a
 * whole, split into pairs, and then each name and value is decoded again. Repeated names, compared
 * without regard to case, have their values joined with commas.
 */
#include "domain/deeplink/DeepLink.h"

#include "base/json/Serialization.h"
#include "base/log/Log.h"

#include <QStringList>
#include <QUrl>

#include <algorithm>

namespace Norvane::Domain::DeepLink {

namespace {

// Plus signs are replaced before the percent codes are decoded; otherwise a plus that came from
// %2B would turn into a space as well.
QString Decode(QString text)
{
    return QUrl::fromPercentEncoding(text.replace(QLatin1Char('+'), QLatin1Char(' ')).toUtf8());
}

}  // namespace

std::optional<DeepLink> ParseDeepLink(const QString& url)
{
    const QString query = url.section(QLatin1Char('?'), 1, 1);
    if (query.isEmpty()) {
        Base::Log::Warning(QStringLiteral("Missing deep link query params"));
        return {};
    }
    // Those who send links encode values twice.
    QStringList names;
    DeepLink link;
    Base::Json payload = Base::Json::object();
    for (const QString& pair : Decode(query).split(QLatin1Char('&'), Qt::SkipEmptyParts)) {
        const qsizetype split = pair.indexOf(QLatin1Char('='));
        // Skips a pair with no equals sign (-1) or with no name before it (0).
        if (split < 1)
            continue;
        QString name = Decode(pair.left(split));
        const QString value = Decode(pair.mid(split + 1));
        const auto known = std::find_if(names.begin(), names.end(), [&name](const QString& other) {
            return other.compare(name, Qt::CaseInsensitive) == 0;
        });
        // The first spelling stays the key: "Id=1&id=2" gives "Id" with "1,2".
        if (known == names.end())
            names << name;
        else
            name = *known;
        if (name.compare(u"path", Qt::CaseInsensitive) == 0) {
            link.path += (link.path.isEmpty() ? QString() : QStringLiteral(",")) + value;
            continue;
        }
        // Indexing creates a null member for a new name, which tells a first value from a later
        // one.
        Base::Json& member = payload[name.toStdString()];
        member = member.is_null() ? value.toStdString() : member.get<std::string>() + ',' + value.toStdString();
    }
    if (link.path.isEmpty()) {
        Base::Log::Warning(QStringLiteral("Missing path in deep link query params"));
        return {};
    }
    if (!payload.empty())
        link.payload = Base::JsonValue(std::move(payload));
    Base::Log::Info(QStringLiteral("Deep link to %1 with %2").arg(link.path, names.join(QStringLiteral(", "))));
    return link;
}

}  // namespace Norvane::Domain::DeepLink
