// The services of others to which the client speaks over HTTP: the support desk, and those who count events.

#include "base/log/Log.h"
#include "standin/Backend.h"

namespace Norvane::Standin {

const RegisteredRoutes registered([](Backend& backend) {
    backend.routes.Open("POST", QStringLiteral("/desk/v1/{account}/issues"), [](const Call& call) {
        const auto form = call.request.Form();
        if (call.request.headers.Get("authorization").isEmpty() || !form.Contains(QStringLiteral("message-body")))
            throw Refusal(QStringLiteral("notValid"));
        Base::Log::Info(QStringLiteral("a player writes: ") + form.Get(QStringLiteral("message-body")));
        return HttpResponse();
    });
    backend.routes.Open("POST", QStringLiteral("/collect/{key}"), [](const Call& call) {
        const Base::JsonValue event = call.request.Json();  // fails when it is none
        Base::Log::Debug(QStringLiteral("an event is counted: ") + QString::fromUtf8(Base::JsonText(event)));
        return HttpResponse();
    });
});

}  // namespace Norvane::Standin
