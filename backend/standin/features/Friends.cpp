#include "standin/Backend.h"
#include "standin/players/Bonds.h"
#include "standin/players/Kept.h"

namespace Norvane::Standin {

namespace {

using Domain::Profile::FriendInfo;
using Domain::Profile::FriendRequestStatus;

/// Friends and requests. The neighbours take their time to answer, and some say no.
class Friends : public Feature {
public:
    explicit Friends(Backend& backend) : backend_(backend), bonds_(backend.accounts)
    {
        const QString path = QStringLiteral("/social/friends/inGame/");
        backend.routes.Signed("GET", path + QStringLiteral("list"), [this](const Call& call) {
            Welcome(*call.account);
            return HttpResponse(ListOf(*call.account));
        });
        backend.routes.Signed("POST", path + QStringLiteral("invite/{player}"), [this](const Call& call) {
            Invite(*call.account, backend_.Player(call[QStringLiteral("player")]));
            return HttpResponse();
        });
        backend.routes.Signed("POST", path + QStringLiteral("invite/accept/{player}"), [this](const Call& call) {
            Account& sender = backend_.Player(call[QStringLiteral("player")]);
            if (bonds_.Between(*call.account, sender.id).state == FriendRequestStatus::Accepted)
                throw Refusal({});
            if (!IsAskedBy(*call.account, sender))
                throw Refusal(QStringLiteral("notFound"), 404);
            Accept(*call.account, sender);
            return HttpResponse();
        });
        backend.routes.Signed("POST", path + QStringLiteral("invite/reject/{player}"), [this](const Call& call) {
            Account& sender = backend_.Player(call[QStringLiteral("player")]);
            if (!IsAskedBy(*call.account, sender))
                throw Refusal(QStringLiteral("notFound"), 404);
            bonds_.Set(*call.account, sender, {});
            return HttpResponse();
        });
        backend.routes.Signed("DELETE", path + QStringLiteral("{player}"), [this](const Call& call) {
            bonds_.Set(*call.account, backend_.Player(call[QStringLiteral("player")]), {});
            return HttpResponse();
        });
        for (const auto& [id, account] : backend.accounts.All()) {
            for (const QString& other : bonds_.With(account, FriendRequestStatus::Pending))
                AnswerLater(id, other);
        }
    }

private:
    Base::Json ListOf(const Account& account)
    {
        Base::Json friends = Base::Json::array();
        for (const QString& id : bonds_.With(account, FriendRequestStatus::Accepted)) {
            if (const Account* other = backend_.accounts.Find(id))
                friends.push_back({{"id", id.toStdString()},
                                   {"profile", Base::WriteJson(other->profile)},
                                   {"onlineStatus", {{"isOnline", backend_.IsOnline(*other)}}}});
        }
        return {{"friends", friends}};
    }

    /// Two neighbours would like to know who is looking for friends.
    void Welcome(Account& account)
    {
        if (isWelcomed_.Of(account))
            return;
        isWelcomed_.Keep(account, true);
        for (int i = 0; i < 2; ++i)
            answers_.Add(backend_.clock->After(std::chrono::seconds(30 + 60 * i),
                                               [this, id = account.id] { BeAsked(backend_.Player(id)); }));
    }

    void BeAsked(Account& account)
    {
        std::vector<QString> known = bonds_.With(account, FriendRequestStatus::Accepted);
        const std::vector<QString> asked = bonds_.With(account, FriendRequestStatus::Pending);
        known.insert(known.end(), asked.begin(), asked.end());
        Invite(backend_.Player(backend_.town.Meet(account, known).id), account);
    }

    bool IsAskedBy(const Account& account, const Account& sender) const
    {
        return bonds_.Between(account, sender.id) == FriendInfo{sender.id, FriendRequestStatus::Pending};
    }

    void Invite(Account& sender, Account& receiver)
    {
        if (bonds_.HasBlocked(receiver, sender.id))
            throw Refusal(QStringLiteral("blocked"), 403);
        if (sender.id == receiver.id || bonds_.Between(sender, receiver.id).state != FriendRequestStatus::NotExists)
            throw Refusal(QStringLiteral("alreadyProcessed"), 409);
        bonds_.Set(sender, receiver, {sender.id, FriendRequestStatus::Pending});
        if (receiver.isNeighbour)
            AnswerLater(sender.id, receiver.id);
        else
            Tell(receiver, QStringLiteral("FriendRequestSent"), sender);
    }

    void Accept(Account& receiver, Account& sender)
    {
        bonds_.Set(receiver, sender, {sender.id, FriendRequestStatus::Accepted});
        if (!sender.isNeighbour)
            Tell(sender, QStringLiteral("FriendRequestAccepted"), receiver);
    }

    void Tell(Account& receiver, const QString& type, const Account& sender)
    {
        const Base::Json params{{"username", sender.profile.username.currentUsername.toStdString()}};
        backend_.inbox.Notify(receiver, type, &sender, params, backend_.NowSeconds());
    }

    void AnswerLater(const QString& senderId, const QString& neighbourId)
    {
        Account* neighbour = backend_.accounts.Find(neighbourId);
        if (!neighbour || !neighbour->isNeighbour)
            return;
        const int seconds = backend_.IsOnline(*neighbour) ? random_.Next(5, 25) : random_.Next(40, 150);
        const bool isWelcome = random_.Next(6) != 0;
        const auto answer = [this, senderId, neighbour, isWelcome] {
            Account* sender = backend_.accounts.Find(senderId);
            if (!sender || bonds_.Between(*sender, neighbour->id) != FriendInfo{senderId, FriendRequestStatus::Pending})
                return;
            if (isWelcome)
                Accept(*neighbour, *sender);
            else
                bonds_.Set(*neighbour, *sender, {});
        };
        answers_.Add(backend_.clock->After(std::chrono::seconds(seconds), answer));
    }

    Backend& backend_;
    const Bonds bonds_;
    const Kept<bool> isWelcomed_{backend_.accounts, QStringLiteral("welcomed")};
    Base::Random random_{11};
    Base::CompositeDisposable answers_;
};

const RegisteredFeature<Friends> registered;

}  // namespace

}  // namespace Norvane::Standin
