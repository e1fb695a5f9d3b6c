#include "standin/Backend.h"

namespace Norvane::Standin {

/// How the game is set up, and its texts.
const RegisteredRoutes registered([](Backend& backend) {
    backend.routes.Open("GET", QStringLiteral("/config"), [&backend](const Call&) {
        return HttpResponse(backend.configuration.ForClients(backend.Address()));
    });
    const Route texts = [](const Call& call) {
        const QByteArray text = ReadData(QStringLiteral("localizations/%1.json").arg(call[QStringLiteral("lang")]));
        if (text.isEmpty())
            throw Refusal(QStringLiteral("notFound"), 404);
        return HttpResponse("application/json; charset=utf-8", text);
    };
    backend.routes.Open("GET", QStringLiteral("/localizations/{lang}"), texts);
    backend.routes.Open("GET", QStringLiteral("/localizations/{lang}/{game}"), texts);
});

}  // namespace Norvane::Standin
