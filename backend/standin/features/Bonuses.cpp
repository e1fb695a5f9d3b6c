#include "base/json/Serialization.h"
#include "standin/Backend.h"

namespace Norvane::Standin {

/// All bonuses at once: each is written by its own feature, as for the player's data.
const RegisteredRoutes registered([](Backend& backend) {
    backend.routes.Signed("GET", QStringLiteral("/bonus/bonuses"), [&backend](const Call& call) {
        Base::Json data;
        for (const auto& write : backend.userData)
            write(*call.account, data);
        return HttpResponse(Base::JsonValue(data["bonuses"]));
    });
});

}  // namespace Norvane::Standin
