#include "base/json/Serialization.h"
#include "domain/profile/Permissions.h"
#include "standin/Backend.h"
#include "standin/players/Password.h"

#include <QRegularExpression>

#include <algorithm>

namespace Norvane::Standin {

namespace {

struct PasswordChange {
    QString current;
    QString next;
    template <class Visitor>
    static void VisitMembers(Visitor&& visit)
    {
        visit("current", &PasswordChange::current);
        visit("new", &PasswordChange::next);
    }
};

struct ProfileChange {
    QString username;
    std::optional<PasswordChange> password;
    NORVANE_RECORD(ProfileChange, username, password)
};

/// A request's changes.
Base::JsonValue ChangesIn(const HttpRequest& request)
{
    const Base::JsonValue body = request.Json();
    const auto changes = Base::FromJson<Base::OrderedMap<QString, Base::JsonValue>>(body).Get(QStringLiteral("data"));
    if (!changes.Get().is_object())
        throw Refusal(QStringLiteral("ValidationError"));
    return changes;
}

/// The player's own data, and what he may change of them.
class CurrentUser : public Feature {
public:
    explicit CurrentUser(Backend& backend)
        : backend_(backend), profileChanges_(backend.profileChanges.SafeSubscribe([this](const Account* account) {
              backend_.root->Send(account->id, QStringLiteral("updateStateV2"), Data(*account));
          }))
    {
        backend.routes.Signed("POST", QStringLiteral("/users/profile/update"), [this](const Call& call) {
            const auto change = Base::FromJson<ProfileChange>(ChangesIn(call.request));
            if (change.password)
                ChangePassword(*call.account, *change.password);
            else
                Rename(*call.account, change.username);
            return HttpResponse();
        });
        backend.routes.Signed("POST", QStringLiteral("/users/profile/update/settings"), [this](const Call& call) {
            Account& account = *call.account;
            const Base::JsonValue change = ChangesIn(call.request);
            const auto privacy = account.settings.privacy;
            account.settings = Base::UpdateModel(account.settings, change);
            if (privacy && !change.Get().value("privacy", Base::Json()).is_null())
                account.settings.privacy = Base::UpdateModel(*privacy, change.Get()["privacy"]);
            backend_.accounts.SaveSoon();
            return HttpResponse();
        });
        backend.routes.Signed("GET", QStringLiteral("/users/me"),
                              [this](const Call& call) { return HttpResponse(Data(*call.account)); });
    }

private:
    void Rename(Account& account, const QString& name) const
    {
        const auto rules = Base::FromJson<Domain::Config::UsernameValidation>(
            backend_.configuration.ForClients({}).Get()["core"]["validations"]["formFields"]["username"]);
        const bool isFit = name.size() >= rules.minLength && name.size() <= rules.maxLength &&
                           QRegularExpression(rules.pattern).match(name).hasMatch() &&
                           std::find(rules.forbidden.begin(), rules.forbidden.end(), name) == rules.forbidden.end();
        const auto& all = backend_.accounts.All();
        const bool isTaken = std::any_of(all.begin(), all.end(), [&name](const auto& entry) {
            return entry.second.profile.username.currentUsername.compare(name, Qt::CaseInsensitive) == 0;
        });
        if (!isFit || isTaken)
            throw Refusal(QStringLiteral("notValid"));
        if (account.remainingUsernameChanges < 1)
            throw Refusal(QStringLiteral("limitReached"));
        --account.remainingUsernameChanges;
        account.profile.username.currentUsername = name;
        backend_.accounts.SaveSoon();
        backend_.profileChanges.OnNext(&account);
    }

    void ChangePassword(Account& account, const PasswordChange& change) const
    {
        if (change.next.isEmpty() || !Password::Matches(account.password, change.current))
            throw Refusal(QStringLiteral("notValid"));
        account.password = Password::Hash(change.next);
        backend_.accounts.SaveSoon();
    }

    Base::JsonValue Data(const Account& account) const
    {
        Base::Json data{
            {"bonuses", Base::Json::object()},
            {"profile", Base::WriteJson(account.profile)},
            {"analytics",
             {{"sessionId", account.id.toStdString()}, {"userId", account.id.toStdString()}, {"activityDaysCount", 1}}},
            {"wallet", Base::WriteJson(account.wallet)},
            {"xp", Base::WriteJson(account.xp)},
            {"settings", Base::WriteJson(account.settings)},
            {"stats", Base::WriteJson(account.stats)},
            {"permissions", Permissions()},
            {"isGlobalFeedMuted", {{"isMuted", false}, {"expiresAt", 0}, {"visibleReason", ""}}},
            {"chat",
             {{"globalConversations", Base::Json::array()}, {"unreadPrivateConversations", Base::Json::array()}}},
            {"completedTutorials", Base::WriteJson(account.completedTutorials)},
            {"authentications", Base::WriteJson(account.authentications)},
            {"remainingUsernameChanges", account.remainingUsernameChanges},
        };
        for (const auto& write : backend_.userData)
            write(account, data);
        return data;
    }

    static Base::Json Permissions()
    {
        Domain::Profile::Permissions permissions;
        permissions.giftablePacks.enabled = true;
        permissions.skippies.enabled = true;
        permissions.skippies.actions.view.enabled = true;
        return Base::WriteJson(permissions);
    }

    Backend& backend_;
    const Base::Disposable profileChanges_;
};

const RegisteredFeature<CurrentUser> registered;

}  // namespace

}  // namespace Norvane::Standin
