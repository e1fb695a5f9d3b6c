#include "base/json/Serialization.h"
#include "domain/profile/Permissions.h"
#include "standin/Backend.h"

namespace Norvane::Standin {

namespace {

class CurrentUser : public Feature {
public:
    explicit CurrentUser(Backend& backend) : backend_(backend)
    {
        backend.routes.Signed("GET", QStringLiteral("/users/me"),
                              [this](const Call& call) { return HttpResponse(Data(*call.account)); });
    }

private:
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
        permissions.globalChat.enabled = true;
        permissions.globalChat.actions.create.enabled = true;
        permissions.globalChat.actions.send.enabled = true;
        permissions.skippies.enabled = true;
        permissions.skippies.actions.view.enabled = true;
        return Base::WriteJson(permissions);
    }

    Backend& backend_;
};

const RegisteredFeature<CurrentUser> registered;

}  // namespace

}  // namespace Norvane::Standin
