#include "base/json/Serialization.h"
#include "standin/Backend.h"
#include "standin/players/Portrait.h"

#include <QDir>
#include <QImage>
#include <QSaveFile>

namespace Norvane::Standin {

namespace {

struct UploadRequest {
    QString image;  ///< as the address of a page's own data
    NORVANE_RECORD(UploadRequest, image)
};

/// The content server: the players' photographs, and a portrait for whoever has none.
class Pictures : public Feature {
public:
    explicit Pictures(Backend& backend) : backend_(backend)
    {
        const Route picture = [this](const Call& call) {
            const QString name = call[QStringLiteral("name")];
            if (const QByteArray photograph = Photograph(name); !photograph.isEmpty())
                return HttpResponse("image/jpeg", photograph);
            return HttpResponse("image/png", DrawPortrait(name));
        };
        backend.routes.Open("GET", QStringLiteral("/content/{name}"), picture);
        backend.routes.Open("GET", QStringLiteral("/content/avatars/{name}"), picture);
        backend.routes.Signed("POST", QStringLiteral("/users/profile/update/avatar"), [this](const Call& call) {
            Account& account = *call.account;
            Take(account, Base::FromJson<UploadRequest>(call.request.Json()).image);
            account.profile.avatar = QStringLiteral("avatars/") + NameOf(account);
            backend_.accounts.SaveSoon();
            return HttpResponse(Base::Json{{"avatar", account.profile.avatar.toStdString()}});
        });
    }

private:
    static QString NameOf(const Account& account) { return account.id + QStringLiteral(".jpg"); }

    void Take(const Account& account, const QString& text)
    {
        const QString start = QStringLiteral("data:image/jpeg;base64,");
        const QByteArray photograph =
            QByteArray::fromBase64(text.sliced(std::min(text.size(), start.size())).toLatin1());
        if (!text.startsWith(start) || QImage::fromData(photograph, "JPEG").isNull())
            throw Refusal(QStringLiteral("uploadFailed"));
        photographs_[NameOf(account)] = photograph;
        if (backend_.settings.folder.isEmpty())
            return;
        const QDir folder(backend_.settings.folder);
        folder.mkpath(QStringLiteral("photographs"));
        QSaveFile file(FileOf(account));
        if (!file.open(QIODevice::WriteOnly) || file.write(photograph) < 0 || !file.commit())
            throw Base::ApplicationException(QStringLiteral("the photograph cannot be saved: ") + file.errorString());
    }

    /// Empty when nobody has a photograph of that name.
    QByteArray Photograph(const QString& name)
    {
        if (const auto known = photographs_.find(name); known != photographs_.end())
            return known->second;
        const Account* account = backend_.accounts.Find(name.section(QLatin1Char('.'), 0, 0));
        if (!account || name != NameOf(*account) || backend_.settings.folder.isEmpty())
            return {};
        QFile file(FileOf(*account));
        return file.open(QIODevice::ReadOnly) ? photographs_[name] = file.readAll() : QByteArray();
    }

    QString FileOf(const Account& account) const
    {
        return QDir(backend_.settings.folder).filePath(QStringLiteral("photographs/") + NameOf(account));
    }

    Backend& backend_;
    std::map<QString, QByteArray> photographs_;
};

const RegisteredFeature<Pictures> registered;

}  // namespace

}  // namespace Norvane::Standin
