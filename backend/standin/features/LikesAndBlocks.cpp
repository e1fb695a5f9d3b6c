/*
 * Serves likes between players and the list of those a player has blocked. A like has to pass its
 * tests first; then its time is written down with the giver, while the count, the deed and the
 * notice go to the receiver. Blocks are kept by Bonds, which Like asks too, so a block made over
 * one route stops likes sent over another. Both liking and blocking refuse before they change
 * anything.
 */
#include "domain/profile/SimpleProfileDto.h"
#include "standin/Backend.h"
#include "standin/players/Bonds.h"
#include "standin/players/Kept.h"

namespace Norvane::Standin {

namespace {

constexpr qint64 day = 24 * 60 * 60;
constexpr std::size_t mostBlocked = 50;

/// Whom players like, and whom they do not want to meet.
class LikesAndBlocks : public Feature {
public:
    explicit LikesAndBlocks(Backend& backend) : backend_(backend), bonds_(backend.accounts)
    {
        backend.routes.Signed("POST", QStringLiteral("/social/like/{player}"), [this](const Call& call) {
            Like(*call.account, backend_.Player(call[QStringLiteral("player")]));
            return HttpResponse();
        });
        const QString path = QStringLiteral("/users/actions/block");
        backend.routes.Signed("GET", path, [this](const Call& call) {
            return HttpResponse(Base::Json{{"blocked", BlockedBy(*call.account)}, {"limit", mostBlocked}});
        });
        backend.routes.Signed("POST", path, [this](const Call& call) {
            Account& other = backend_.Player(call.request.Form().Get(QStringLiteral("userId")));
            // The size is tested before the new block goes in: with 49 entries one more is taken,
            // with 50 the call is refused. Nobody can block himself.
            if (other.id == call.account->id || bonds_.BlockedBy(*call.account).size() >= mostBlocked)
                throw Refusal({});
            bonds_.Block(*call.account, other, backend_.NowSeconds());
            return HttpResponse();
        });
        backend.routes.Signed("DELETE", path, [this](const Call& call) {
            // The id goes to Bonds as it came, with no lookup of an account first, unlike the id
            // in the POST above.
            bonds_.Unblock(*call.account, call.request.query.queryItemValue(QStringLiteral("userId")));
            return HttpResponse();
        });
    }

private:
    using Likes = Base::OrderedMap<QString, qint64>;  ///< when whom

    void Like(Account& account, Account& other)
    {
        // It is the receiver's list that counts here: whoever he has blocked cannot like him.
        if (bonds_.HasBlocked(other, account.id))
            throw Refusal(QStringLiteral("blocked"), 403);
        Likes likes = likes_.Of(account);
        // One like a day for each pair: after a like at second 1000000 the next is taken from
        // second 1086400 on, when the sum is no longer greater than the present time.
        if (likes.Get(other.id) + day > backend_.NowSeconds() || other.id == account.id)
            throw Refusal({});
        // The map is a local copy, so the new time counts only once Keep has stored it.
        likes[other.id] = backend_.NowSeconds();
        likes_.Keep(account, likes);
        ++other.stats.likes;
        backend_.deeds.OnNext({other, Deed::Kind::EarnLike, 1, {}, {}});
        if (!other.isNeighbour)
            backend_.inbox.Notify(other, QStringLiteral("LikeRecieved"), &account, {}, backend_.NowSeconds());
    }

    Base::Json BlockedBy(const Account& account)
    {
        Base::Json blocked = Base::Json::array();
        for (const Blocking& entry : bonds_.BlockedBy(account)) {
            // An entry whose account is not found is left out of the answer.
            if (const Account* other = backend_.accounts.Find(entry.userId)) {
                const auto& profile = other->profile;
                const Domain::Profile::SimpleProfileDto card{profile.id,     profile.username,
                                                             profile.vip,    profile.level,
                                                             profile.avatar, backend_.IsOnline(*other)};
                blocked.push_back({{"profile", Base::WriteJson(card)}, {"blockedOn", entry.blockedOn}});
            }
        }
        return blocked;
    }

    Backend& backend_;
    const Bonds bonds_;
    // Its initializer reads backend_, so it has to be declared after it.
    const Kept<Likes> likes_{backend_.accounts, QStringLiteral("likes")};
};

const RegisteredFeature<LikesAndBlocks> registered;

}  // namespace

}  // namespace Norvane::Standin
