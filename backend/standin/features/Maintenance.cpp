#include "base/json/Serialization.h"
#include "standin/Backend.h"

namespace Norvane::Standin {

namespace {

/// Tells when the backend goes down; it never does unless `POST /standin/maintenance` announces it.
class Maintenance : public Feature {
public:
    explicit Maintenance(Backend& backend)
    {
        backend.routes.Open("GET", QStringLiteral("/maintenance"),
                            [this](const Call&) { return HttpResponse(Answer()); });
        backend.routes.Open("POST", QStringLiteral("/standin/maintenance"), [this, &backend](const Call& call) {
            timestamp_ = Base::FromJson<Base::OrderedMap<QString, qint64>>(call.request.Json())
                             .Get(QStringLiteral("timestamp"), none);
            backend.root->SendToAll(QStringLiteral("maintenance"), Answer());
            return HttpResponse();
        });
    }

private:
    static constexpr qint64 none = -1;

    Base::JsonValue Answer() const { return Base::Json{{"timestamp", timestamp_}}; }

    qint64 timestamp_ = none;  ///< Unix seconds; 0 while it lasts
};

const RegisteredFeature<Maintenance> registered;

}  // namespace

}  // namespace Norvane::Standin
