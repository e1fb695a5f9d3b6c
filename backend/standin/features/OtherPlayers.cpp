/*
 * Answers what one player may learn of others: a full record of one, short cards for a list of
 * ids, pages of those online, and a search by name, membership and presence. The list and the
 * search first gather pointers to the accounts that fit, then Cut takes the wanted part, and just
 * that part is written as JSON. Blocks are looked at for the full record alone. Reports are
 * remembered as pairs, so that a second one against the same player is refused.
 */
#include "base/json/Serialization.h"
#include "domain/users/IUsersRepository.h"
#include "domain/users/UserByIdDataResponse.h"
#include "standin/Backend.h"
#include "standin/players/Bonds.h"

#include <algorithm>
#include <set>

namespace Norvane::Standin {

namespace {

constexpr int onlinePageSize = 12;  ///< less than a tall screen shows
constexpr int searchPageSize = 50;

struct BulkRequest {
    std::vector<QString> userIds;
    NORVANE_RECORD(BulkRequest, userIds)
};

struct Query {
    Domain::Users::FilteredSearch query;
    Domain::Users::SearchOptions options;
    NORVANE_RECORD(Query, query, options)
};

// The client wraps its query in a member named data, so this type exists to take off that layer.
struct SearchRequest {
    Query data;
    NORVANE_RECORD(SearchRequest, data)
};

struct Report {
    QString targetUserId;
    QString reason;
    NORVANE_RECORD(Report, targetUserId, reason)
};

/// What players are told of others: one, those who are online, and those who are looked for.
class OtherPlayers : public Feature {
public:
    explicit OtherPlayers(Backend& backend) : backend_(backend), bonds_(backend.accounts)
    {
        // The handler is empty because presence comes from the connection; the event needs no work
        // of its own.
        backend.root->On(QStringLiteral("sscmd.touch"), [](const Event&) {});  // whoever has a line is here
        backend.routes.Signed("GET", QStringLiteral("/users/{player}"), [this](const Call& call) {
            return HttpResponse(Base::ToJson(DataOf(backend_.Player(call[QStringLiteral("player")]), *call.account)));
        });
        backend.routes.Signed("POST", QStringLiteral("/users/profiles/online"), [this](const Call& call) {
            return HttpResponse(CardsOf(Base::FromJson<BulkRequest>(call.request.Json()).userIds));
        });
        backend.routes.Signed("GET", QStringLiteral("/users/online/total"), [this](const Call& call) {
            // It counts the same players that the list route cuts its pages from, so total and
            // pages fit together.
            return HttpResponse(Base::Json{{"total", Online(*call.account).size()}});
        });
        backend.routes.Signed("GET", QStringLiteral("/users/online/list"), [this](const Call& call) {
            const QString count = call.request.query.queryItemValue(QStringLiteral("count"));
            const int page = call.request.query.queryItemValue(QStringLiteral("page")).toInt();
            // A missing count means the default size, while one that is no number becomes 0 and
            // gives an empty list.
            const int size = count.isEmpty() ? onlinePageSize : count.toInt();
            Base::Json list = Base::Json::array();
            // Pages count from 1: page 3 of size 12 skips 24. Page 0, or none at all, is the same
            // as page 1.
            for (const Account* account : Cut(Online(*call.account), size * std::max(0, page - 1), size))
                list.push_back(Base::WriteJson(account->profile));
            return HttpResponse(Base::Json{{"list", list}});
        });
        backend.routes.Signed("POST", QStringLiteral("/users/filteredSearchWithStatus"), [this](const Call& call) {
            return HttpResponse(Search(*call.account, Base::FromJson<SearchRequest>(call.request.Json()).data));
        });
        backend.routes.Signed("POST", QStringLiteral("/feedback/profileReport"), [this](const Call& call) {
            const auto report = Base::FromJson<Report>(call.request.Json());
            // The insert is test and record in one: its second value is false when the pair is
            // already there. The target goes through Player first, so the id stored is that of an
            // account.
            if (!reports_.insert({call.account->id, backend_.Player(report.targetUserId).id}).second)
                throw Refusal(QStringLiteral("cooldown"));
            return HttpResponse();
        });
    }

private:
    using Players = std::vector<const Account*>;

    // Refuses when either has blocked the other, with a different reason for each direction so
    // that the client can tell them apart. If both have, the viewer hears that he is blocked,
    // since that is tested first.
    Domain::Users::UserByIdDataResponse DataOf(const Account& player, const Account& viewer) const
    {
        if (bonds_.HasBlocked(player, viewer.id))
            throw Refusal(QStringLiteral("blocked"), 403);
        if (bonds_.HasBlocked(viewer, player.id))
            throw Refusal(QStringLiteral("targetBlocked"), 403);
        Domain::Users::UserByIdDataResponse data;
        data.profile = player.profile;
        data.remainingUsernameChanges = player.remainingUsernameChanges;
        data.wallet = player.wallet;
        data.xp = player.xp;
        data.stats = player.stats;
        // The friendship is asked for from the viewer's side, not the player's.
        data.friendInfo = bonds_.Between(viewer, player.id);
        data.isOnline = backend_.IsOnline(player);
        data.playState = backend_.rooms.PlayStateOf(player.id);
        // A neighbour can be playing in the town without a room of the backend, so his own id
        // stands as the room's id.
        if (player.isNeighbour && (backend_.town.IsPlaying(player) || backend_.rooms.IsAtTable(player.id)))
            data.playState->currentRoomId = player.id;
        return data;
    }

    // The cards follow the order of the ids asked for. An unknown id is left out and an id given
    // twice gets two cards, so the answer must be matched by id, not by position.
    Base::Json CardsOf(const std::vector<QString>& ids)
    {
        Base::Json cards = Base::Json::array();
        for (const QString& id : ids) {
            if (const Account* account = backend_.accounts.Find(id))
                cards.push_back({{"id", account->id.toStdString()},
                                 {"profile", Base::WriteJson(account->profile)},
                                 {"onlineStatus", {{"isOnline", backend_.IsOnline(*account)}}}});
        }
        return cards;
    }

    // The pointers lead to the accounts themselves, so the result is for use within one call and
    // not for keeping.
    Players Online(const Account& viewer) const
    {
        Players players;
        for (const auto& [id, account] : backend_.accounts.All()) {
            if (id != viewer.id && backend_.IsOnline(account))
                players.push_back(&account);
        }
        return players;
    }

    // Takes up to limit players after the first skip, and bends both numbers to what is there. Of
    // 30 players, a skip of 24 and a limit of 12 give the last 6; a skip of 40 gives none, and so
    // does a negative limit.
    static Players Cut(Players players, int skip, int limit)
    {
        const int count = static_cast<int>(players.size());
        const int first = std::clamp(skip, 0, count);
        // The lower bound of the second clamp is first, so the end can never come before the
        // beginning.
        return {players.begin() + first, players.begin() + std::clamp(first + limit, first, count)};
    }

    Base::Json Search(const Account& viewer, const Query& search) const
    {
        // The names are bound by position, so they have to follow the order of the fields in
        // FilteredSearch.
        const auto& [username, gender, years, location, vip, online] = search.query;
        Players players;
        for (const auto& [id, account] : backend_.accounts.All()) {
            const QString& name = account.profile.username.currentUsername;  // none when he is gone for good
            // An account without a name is never found, even when no name is asked for. The text
            // is trimmed and its case ignored, so " ann" finds "Joanna"; blank text finds whoever
            // has a name.
            const bool hasName =
                !name.isEmpty() && (!username || name.contains(username->value.trimmed(), Qt::CaseInsensitive));
            const bool isVip = account.profile.vip.GetExpireAt() > backend_.NowSeconds();
            // A filter that is absent lets both kinds through. One that is false is still a
            // filter: vip set to false finds just those without a running membership.
            if (id != viewer.id && hasName && (!vip || vip->value == isVip) &&
                (!online || online->value == backend_.IsOnline(account)))
                players.push_back(&account);
        }
        Base::Json users = Base::Json::array();
        for (const Account* account :
             Cut(players, search.options.skip.value_or(0), search.options.limit.value_or(searchPageSize)))
            users.push_back(
                {{"profile", Base::WriteJson(account->profile)}, {"isOnline", backend_.IsOnline(*account)}});
        return {{"users", users}};
    }

    Backend& backend_;
    const Bonds bonds_;
    // Kept in memory, so the same report is taken again after a restart.
    std::set<std::pair<QString, QString>> reports_;  ///< who has reported whom
};

const RegisteredFeature<OtherPlayers> registered;

}  // namespace

}  // namespace Norvane::Standin
