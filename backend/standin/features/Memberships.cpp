#include "standin/Backend.h"
#include "standin/players/Kept.h"

namespace Norvane::Standin {

namespace {

/// Tells a player of his membership when he asks for it alone. Who pays by subscription has its state under
/// "subscription".
class Memberships : public Feature {
public:
    explicit Memberships(Backend& backend) : subscriptions_(backend.accounts, QStringLiteral("subscription"))
    {
        backend.routes.Signed("POST", QStringLiteral("/users/profile/memberships"), [this](const Call& call) {
            Base::Json profile = Base::WriteJson(call.account->profile);
            if (const QString state = subscriptions_.Of(*call.account); !state.isEmpty())
                profile["vip"]["custom"] = {{"subscription", {{"state", state.toStdString()}}}};
            return HttpResponse(Base::JsonValue(std::move(profile)));
        });
    }

private:
    const Kept<QString> subscriptions_;
};

const RegisteredFeature<Memberships> registered;

}  // namespace

}  // namespace Norvane::Standin
