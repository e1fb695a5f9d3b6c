#include "base/json/Serialization.h"
#include "standin/Backend.h"
#include "standin/Texts.h"

namespace Norvane::Standin {

/// How the game is set up, and its texts.
const RegisteredRoutes registered([](Backend& backend) {
    backend.routes.Open("GET", QStringLiteral("/config"), [&backend](const Call&) {
        return HttpResponse(backend.configuration.ForClients(backend.Address()));
    });
    const Route answer = [](const Call& call) {
        const Base::JsonValue texts = TextsIn(call[QStringLiteral("lang")]);
        if (texts.Get().empty())
            throw Refusal(QStringLiteral("notFound"), 404);
        return HttpResponse(texts);
    };
    backend.routes.Open("GET", QStringLiteral("/localizations/{lang}"), answer);
    backend.routes.Open("GET", QStringLiteral("/localizations/{lang}/{game}"), answer);
});

}  // namespace Norvane::Standin
