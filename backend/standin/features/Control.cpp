// What tests and developers ask of the stand-in itself. The real backend has none of it.

#include "base/json/Serialization.h"
#include "standin/Backend.h"

namespace Norvane::Standin {

namespace {

struct CutRequest {
    QString player;     ///< an id; everybody when it is absent
    QString nsp;        ///< ends only this namespace
    bool http = false;  ///< plain connections too
    NORVANE_RECORD(CutRequest, player, nsp, http)
};

}  // namespace

const RegisteredRoutes registered([](Backend& backend) {
    backend.routes.Open("POST", QStringLiteral("/standin/trouble"), [&backend](const Call& call) {
        backend.trouble.Add(Base::FromJson<TroubleRule>(call.request.Json()));
        return HttpResponse();
    });
    backend.routes.Open("POST", QStringLiteral("/standin/calm"), [&backend](const Call&) {
        backend.trouble.Clear();
        return HttpResponse();
    });
    backend.routes.Open("POST", QStringLiteral("/standin/timers"), [&backend](const Call& call) {
        backend.timers = Base::UpdateModel(backend.timers, call.request.Json());
        return HttpResponse(Base::ToJson(backend.timers));
    });
    backend.routes.Open("POST", QStringLiteral("/standin/cut"), [&backend](const Call& call) {
        const auto cut = Base::FromJson<CutRequest>(call.request.Json());
        if (cut.nsp.isEmpty())
            backend.sockets.Cut(cut.player);
        else
            backend.sockets.CloseNamespace(cut.nsp, cut.player);
        if (cut.http)
            backend.http.CutConnections();
        return HttpResponse();
    });
});

}  // namespace Norvane::Standin
