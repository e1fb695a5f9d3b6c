/*
 * Serves portraits by name and takes new ones from players. An upload is stored under the player's
 * id and its path is written to his profile; the content routes later look the same name up. A
 * name without a photograph gets a drawn face, so an unknown name is no error here.
 */
#include "base/json/Serialization.h"
#include "standin/Backend.h"
#include "standin/players/Photographs.h"
#include "standin/players/Portrait.h"

namespace Norvane::Standin {

namespace {

struct UploadRequest {
    QString image;  ///< as the address of a page's own data
    NORVANE_RECORD(UploadRequest, image)
};

/// The content server's portraits: the players' photographs, and a drawn face for whoever has none.
class Pictures : public Feature {
public:
    explicit Pictures(Backend& backend) : backend_(backend), photographs_(backend.settings.folder)
    {
        // One handler serves both paths, since just the last part of the address is looked up.
        const Route picture = [this](const Call& call) {
            const QString name = call[QStringLiteral("name")];
            // An empty result means that there is no photograph. The two answers differ in their
            // type: JPEG for a photograph, PNG for a drawing.
            if (const QByteArray photograph = photographs_.Find(name); !photograph.isEmpty())
                return HttpResponse("image/jpeg", photograph);
            return HttpResponse("image/png", DrawPortrait(name));
        };
        backend.routes.Open("GET", QStringLiteral("/content/{name}"), picture);
        backend.routes.Open("GET", QStringLiteral("/content/avatars/{name}"), picture);
        backend.routes.Signed("POST", QStringLiteral("/users/profile/update/avatar"), [this](const Call& call) {
            Account& account = *call.account;
            // The name depends on the id alone, so a new upload goes under the same name as the
            // one before.
            const QString name = account.id + QStringLiteral(".jpg");
            photographs_.Take(name, Base::FromJson<UploadRequest>(call.request.Json()).image);
            // The "avatars/" is part of the address and not of the stored name; it has to match
            // the second content route.
            account.profile.avatar = QStringLiteral("avatars/") + name;
            backend_.accounts.SaveSoon();
            return HttpResponse(Base::Json{{"avatar", account.profile.avatar.toStdString()}});
        });
    }

private:
    Backend& backend_;
    // It works on the same folder as the gallery's photographs, so names must differ between the
    // two: here they are made from players' ids, there from fresh photo ids.
    Photographs photographs_;
};

const RegisteredFeature<Pictures> registered;

}  // namespace

}  // namespace Norvane::Standin
