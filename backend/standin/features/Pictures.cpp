#include "standin/Backend.h"
#include "standin/players/Portrait.h"

namespace Norvane::Standin {

namespace {

/// The content server: a portrait for whoever has no photograph.
class Pictures : public Feature {
public:
    explicit Pictures(Backend& backend)
    {
        const Route portrait = [this](const Call& call) {
            const QString name = call[QStringLiteral("name")];
            QByteArray& picture = portraits_[name];
            if (picture.isEmpty())
                picture = DrawPortrait(name);
            return HttpResponse("image/png", picture);
        };
        backend.routes.Open("GET", QStringLiteral("/content/{name}"), portrait);
        backend.routes.Open("GET", QStringLiteral("/content/avatars/{name}"), portrait);
    }

private:
    std::map<QString, QByteArray> portraits_;
};

const RegisteredFeature<Pictures> registered;

}  // namespace

}  // namespace Norvane::Standin
