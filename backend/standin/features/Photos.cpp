/*
 * Keeps each player's album, serves its pictures and takes likes and reports for them. The routes
 * go through AlbumOf, change the copy it returns and store it with Keep. The image files lie apart
 * in Photographs under the name in the photo's url. Neighbours have no files: their albums are
 * made up from their ids, and the content route draws a scenery for a name it has no photograph
 * for.
 */
#include "domain/gallery/GalleryImage.h"
#include "standin/Backend.h"
#include "standin/players/Bonds.h"
#include "standin/players/Kept.h"
#include "standin/players/Photographs.h"
#include "standin/players/Scenery.h"

#include <QUuid>

#include <algorithm>
#include <set>

namespace Norvane::Standin {

namespace {

// An album that already holds ten refuses the next upload.
constexpr std::size_t mostPhotos = 10;

struct UploadRequest {
    QString image;
    NORVANE_RECORD(UploadRequest, image)
};

struct Report {
    QString objectId;
    NORVANE_RECORD(Report, objectId)
};

/// The photos that players show each other. The neighbours have some too.
class Photos : public Feature {
public:
    explicit Photos(Backend& backend) : backend_(backend), photographs_(backend.settings.folder)
    {
        AddOwnRoutes();
        AddOthersRoutes();
        backend.routes.Open("GET", QStringLiteral("/content/gallery/{name}"), [this](const Call& call) {
            const QString name = call[QStringLiteral("name")];
            // An empty result means that there is no such file. The scenery is drawn from the name
            // without its "small-", so a thumbnail and its full picture are given the same name to
            // draw from.
            const QByteArray photograph = photographs_.Find(name);
            const QString small = QStringLiteral("small-");
            return HttpResponse("image/jpeg", !photograph.isEmpty()
                                                  ? photograph
                                                  : DrawScenery(QString(name).remove(small), name.startsWith(small)));
        });
    }

private:
    using Photo = Domain::Gallery::GalleryImage;
    using Album = std::vector<Photo>;

    void AddOwnRoutes()
    {
        const QString path = QStringLiteral("/social/gallery/photo/");
        backend_.routes.Signed("POST", path + QStringLiteral("upload"), [this](const Call& call) {
            Album album = AlbumOf(*call.account);
            if (album.size() >= mostPhotos)
                throw Refusal({});
            Photo photo = NewPhoto(backend_.NowSeconds(), QUuid::createUuid());
            // The file is taken before the album is stored, so if this throws, the album does not
            // list a photo without a file.
            photographs_.Take(photo.url, Base::FromJson<UploadRequest>(call.request.Json()).image);
            // An upload is stored in one size, so the separate thumbnail name from NewPhoto would
            // lead to a drawn scenery instead of the photo.
            photo.thumb = photo.url;
            // The newest goes to the front.
            album.insert(album.begin(), photo);
            albums_.Keep(*call.account, album);
            return HttpResponse(Base::ToJson(photo));
        });
        backend_.routes.Signed("POST", path + QStringLiteral("avatar/{photo}"), [this](const Call& call) {
            Album album = AlbumOf(*call.account);
            // Find looks in the caller's own album, so nobody can take another's photo as his
            // portrait.
            call.account->profile.avatar = PictureOf(Find(album, call[QStringLiteral("photo")]));
            backend_.accounts.SaveSoon();
            // Sent after the avatar is set, so that whoever listens reads the new one.
            backend_.profileChanges.OnNext(call.account);
            return HttpResponse();
        });
        backend_.routes.Signed("DELETE", path + QStringLiteral("{photo}"), [this](const Call& call) {
            Album album = AlbumOf(*call.account);
            // A copy, not a reference: erase_if moves the elements of the album, and the photo is
            // still needed afterwards.
            const Photo photo = Find(album, call[QStringLiteral("photo")]);
            std::erase_if(album, [&photo](const Photo& other) { return other.id == photo.id; });
            albums_.Keep(*call.account, album);
            // The profile of the owner still points to the file of his avatar, so that file stays
            // though the photo leaves the album.
            if (!photo.isAvatar)
                photographs_.Remove(photo.url);
            return HttpResponse();
        });
    }

    void AddOthersRoutes()
    {
        const QString path = QStringLiteral("/social/gallery/{player}/");
        backend_.routes.Signed("GET", path + QStringLiteral("list"), [this](const Call& call) {
            Account& owner = backend_.Player(call[QStringLiteral("player")]);
            return HttpResponse(Base::Json{{"photos", Base::WriteJson(AlbumOf(owner))}});
        });
        backend_.routes.Signed("POST", path + QStringLiteral("photo/{photo}/like"), [this](const Call& call) {
            Account& owner = backend_.Player(call[QStringLiteral("player")]);
            Album album = AlbumOf(owner);
            Photo& photo = Find(album, call[QStringLiteral("photo")]);
            std::vector<QString> liked = liked_.Of(*call.account);
            // The liker's account remembers which photos he liked and the owner's album holds the
            // count. The test comes before either is changed, so a repeated like leaves both
            // alone.
            if (std::find(liked.begin(), liked.end(), photo.id) != liked.end())
                throw Refusal(QStringLiteral("alreadyProcessed"), 409);
            liked.push_back(photo.id);
            liked_.Keep(*call.account, liked);
            ++photo.likes;
            // For a neighbour this stores the whole made-up album, and from then on AlbumOf
            // returns the stored one.
            albums_.Keep(owner, album);
            return HttpResponse();
        });
        backend_.routes.Signed("POST", QStringLiteral("/feedback/galleryReport"), [this](const Call& call) {
            const QString photo = Base::FromJson<Report>(call.request.Json()).objectId;
            if (!reports_.insert({call.account->id, photo}).second)
                throw Refusal(QStringLiteral("cooldown"));
            return HttpResponse();
        });
    }

    static Photo NewPhoto(qint64 now, const QUuid& id)
    {
        Photo photo;
        photo.id = id.toString(QUuid::WithoutBraces);
        photo.createdAt = now;
        photo.url = photo.id + QStringLiteral(".jpg");
        photo.thumb = QStringLiteral("small-") + photo.url;
        return photo;
    }

    // The avatar is stored in this form, and AlbumOf compares against it, so both must use this
    // method. Under "/content/" it leads to the gallery route.
    static QString PictureOf(const Photo& photo) { return QStringLiteral("gallery/") + photo.url; }

    // The reference points into the album handed in, so it is good only while that album lives and
    // its elements stay in place.
    static Photo& Find(Album& album, const QString& id)
    {
        const auto found =
            std::find_if(album.begin(), album.end(), [&id](const Photo& photo) { return photo.id == id; });
        if (found == album.end())
            throw Refusal(QStringLiteral("notFound"), 404);
        return *found;
    }

    Album AlbumOf(Account& owner)
    {
        Album album = albums_.Of(owner);
        // Worked out anew at each reading, so a change of avatar needs no change in the stored
        // album.
        for (Photo& photo : album)
            photo.isAvatar = owner.profile.avatar == PictureOf(photo);
        if (!owner.isNeighbour || !album.empty())
            return album;
        // The seed comes from the owner's id, so the number of photos and their likes are the same
        // at each call. A draw of zero or less leaves him without photos.
        Base::Random random(QUuid(owner.id).data1 + 2);
        for (int i = random.Next(-2, 10); i > 0; --i) {
            // The id depends on just the owner and i, so a photo seen in the list is found again
            // when the like for it arrives.
            const QUuid id = QUuid::createUuidV5(QUuid(owner.id), QString::number(i));
            // A draw of 3 gives photos that are 300000, 200000 and 100000 seconds old. The times
            // are reckoned from now, so they move along until the album is stored.
            album.push_back(NewPhoto(backend_.NowSeconds() - i * 100000, id));
            album.back().likes = random.Next(40);
        }
        return album;
    }

    // Stays above the two Kept members, whose initializers read it.
    Backend& backend_;
    Photographs photographs_;
    const Kept<Album> albums_{backend_.accounts, QStringLiteral("album")};
    const Kept<std::vector<QString>> liked_{backend_.accounts, QStringLiteral("likedPhotos")};
    std::set<std::pair<QString, QString>> reports_;  ///< who has reported which photo
};

const RegisteredFeature<Photos> registered;

}  // namespace

}  // namespace Norvane::Standin
