/*
 * Keeps the routes sorted by how many places in braces they have, and gives a request to the first
 * whose method and segments fit. Answer relies on the order that Add maintains and does no ranking
 * itself.
 */
#include "standin/http/Router.h"

#include <algorithm>
#include <optional>

namespace Norvane::Standin {

namespace {

bool IsPlace(const QString& segment) { return segment.startsWith(u'{'); }

std::optional<Base::OrderedMap<QString, QString>> Match(const QStringList& pattern, const QStringList& path)
{
    if (pattern.size() != path.size())
        return std::nullopt;
    Base::OrderedMap<QString, QString> places;
    for (qsizetype i = 0; i < path.size(); ++i) {
        // Strips the braces, so "{id}" is filed under "id".
        if (IsPlace(pattern[i]))
            places[pattern[i].sliced(1).chopped(1)] = path[i];
        else if (pattern[i] != path[i])
            return std::nullopt;
    }
    return places;
}

}  // namespace

void Router::Add(const QByteArray& method, const QString& path, Route route, bool isSigned)
{
    const QStringList segments = path.split(u'/', Qt::SkipEmptyParts);
    const auto places = [](const QStringList& of) { return std::count_if(of.begin(), of.end(), IsPlace); };
    // Stops at the first entry with as many places or more. "/users/me" with none goes before
    // "/users/{id}" with one, and a newcomer goes before its equals.
    const auto behind = std::find_if(entries_.begin(), entries_.end(),
                                     [&](const Entry& entry) { return places(entry.path) >= places(segments); });
    entries_.insert(behind, {method, segments, std::move(route), isSigned});
}

HttpResponse Router::Answer(const HttpRequest& request, Account* account) const
{
    // Empty segments are dropped here as in Add, so "/users/7/" fits "/users/{id}".
    const QStringList path = request.path.split(u'/', Qt::SkipEmptyParts);
    for (const Entry& entry : entries_) {
        if (entry.method != request.method)
            continue;
        if (const auto places = Match(entry.path, path)) {
            if (entry.isSigned && !account)
                throw Refusal(QStringLiteral("expiredOrWrongToken"), 401);
            return entry.route({request, *places, account});
        }
    }
    throw Refusal({}, 404);
}

}  // namespace Norvane::Standin
