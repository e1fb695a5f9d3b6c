#include "base/json/Serialization.h"
#include "standin/Backend.h"

namespace Norvane::Standin {

namespace {

/// Tells a player of his membership when he asks for it alone.
class Memberships : public Feature {
public:
    explicit Memberships(Backend& backend)
    {
        backend.routes.Signed("POST", QStringLiteral("/users/profile/memberships"), [](const Call& call) {
            return HttpResponse(Base::JsonValue(Base::WriteJson(call.account->profile)));
        });
    }
};

const RegisteredFeature<Memberships> registered;

}  // namespace

}  // namespace Norvane::Standin
