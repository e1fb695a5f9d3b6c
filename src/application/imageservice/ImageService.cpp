/*
 * Delivers pictures from the web, from base64 text or from the game's own resources, checked and
 * with an effect applied. Cached requests share one entry per effect and address: GetImage creates
 * it, LoadImageFromUrl fills it, and whoever holds its texture sees later updates through the same
 * stream. The entry's loads counter settles which of several overlapping loads may write. Requests
 * without caching use a subject of their own, but go through the same Download.
 */
#include "application/imageservice/ImageService.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/imageservice/DisposableTexture.h"
#include "domain/config/IConfigRepository.h"

#include <QBuffer>
#include <QImageReader>

namespace Norvane::Application::ImageService {

namespace {

bool IsDefaultAvatar(const QString& url) { return url.isEmpty() || url.contains(u"default-avatar"); }

QImage GetDefaultAvatar(const QString& url)
{
    const auto load = [](const QString& name) {
        return QImage(QStringLiteral(":/assets/pictures/avatars/%1.svg").arg(name));
    };
    // The name is what stands before the first dot: "default-avatar-3.png" loads
    // default-avatar-3.svg. If there is no such resource, the plain default avatar takes its
    // place.
    const QImage avatar = load(url.section(QLatin1Char('.'), 0, 0));
    return avatar.isNull() ? load(QStringLiteral("default-avatar")) : avatar;
}

QImage WithEffect(const QImage& image, const Domain::Services::Image::EffectPtr& effect)
{
    return effect ? effect->Apply(image) : image;
}

/// Each scan of a JPEG goes over the whole picture once more, and a small file has room for thousands.
int ScansOf(const QByteArray& jpeg)
{
    const auto byte = [&jpeg](qsizetype at) { return static_cast<uchar>(jpeg[at]); };
    int scans = 0;
    // The first two bytes are the marker that starts a JPEG. The bound keeps the four bytes read
    // below inside the data.
    for (qsizetype at = 2; at + 3 < jpeg.size();) {
        const int mark = byte(at + 1);
        // These bytes carry no length and are passed one at a time: packed picture data, 0xff
        // followed by a stuffed 0, fill bytes and the restart marks 0xd0 to 0xd7.
        const bool isWithinScan = byte(at) != 0xff || mark <= 1 || mark == 0xff || (mark >= 0xd0 && mark <= 0xd7);
        if (isWithinScan) {
            ++at;
            continue;
        }
        if (mark == 0xd9)
            break;  // the end
        // 0xda starts a scan. Its header is skipped by length, and the packed data behind it byte
        // by byte.
        scans += mark == 0xda ? 1 : 0;
        // The length has its high byte first and counts itself but not the mark: ff da 00 0c moves
        // on by 2 + 12 = 14 bytes. Even a length of 0 moves on by 2, so the loop ends.
        at += 2 + (byte(at + 2) << 8) + byte(at + 3);
    }
    return scans;
}

// Throws ArgumentException for anything it refuses. The limits are checked before read(), because
// decoding is what costs time and memory.
QImage CreateTextureFromBytes(QByteArray bytes)
{
    if (bytes.size() > ImageService::mostBytes)
        throw Base::ArgumentException(QStringLiteral("the picture is too large"));
    QBuffer buffer(&bytes);
    buffer.open(QIODevice::ReadOnly);
    // Without a given format the reader works it out from the bytes, so the ending of the address
    // does not matter.
    QImageReader reader(&buffer);
    reader.setAutoTransform(true);  // phones store photographs lying, with a note which way is up
    const QByteArray format = reader.format();
    if (format != "png" && format != "jpeg")
        throw Base::ArgumentException(QStringLiteral("this is neither PNG nor JPEG"));
    if (format == "jpeg" && ScansOf(bytes) > ImageService::mostScans)
        throw Base::ArgumentException(QStringLiteral("the picture would take too long"));
    const QSize size = reader.size();
    // The product needs 64 bits: 70000 by 70000 is 4.9 billion, more than an int holds. 4096 by
    // 4096 is exactly the limit and passes.
    if (qint64(size.width()) * size.height() > ImageService::mostPixels)
        throw Base::ArgumentException(QStringLiteral("the picture has too many pixels"));
    if (std::max(size.width(), size.height()) > ImageService::longestSide) {
        const QSize largest(ImageService::longestSide, ImageService::longestSide);
        // 4000 by 3000 becomes 1600 by 1200. A strip of 10000 by 2 would get a height of 0, which
        // expandedTo raises to 1.
        reader.setScaledSize(size.scaled(largest, Qt::KeepAspectRatio).expandedTo({1, 1}));
    }
    const QImage image = reader.read();
    if (image.isNull())
        throw Base::ArgumentException(QStringLiteral("the picture is broken: ") + reader.errorString());
    return image;
}

}  // namespace

ImageService::ImageService(std::shared_ptr<Domain::Config::IConfigRepository> httpConfigRepository,
                           std::shared_ptr<BestHttp::BestHttpRepository> bestHttpRepository,
                           std::shared_ptr<Domain::Cache::DownloadedImageCache> cache)
    : httpConfigRepository_(std::move(httpConfigRepository)),
      bestHttpRepository_(std::move(bestHttpRepository)),
      cache_(std::move(cache))
{
}

QString ImageService::GetImageCategoryUrl(ImageCategory imageCategory, const QString& url) const
{
    const Domain::Config::CdnConfig& server = httpConfigRepository_->Core().cdn;
    switch (imageCategory) {
    case ImageCategory::Avatar: return server.url + server.path.avatars + url;
    case ImageCategory::Gallery: return server.url + server.path.gallery + url;
    case ImageCategory::Tournament: return server.url + server.path.tournaments + url;
    case ImageCategory::Banner: break;
    }
    // A banner brings its whole address instead of a path on the picture server, so other schemes
    // such as file: are refused here. The comparison is case-sensitive.
    if (!url.startsWith(u"https://") && !url.startsWith(u"http://"))
        throw Base::ArgumentException(QStringLiteral("a banner comes from the web only, not from ") + url);
    return url;
}

// The parameters are taken by value because the coroutine still needs them after the wait.
Base::Task<QImage> ImageService::Download(ImageCategory imageCategory, EffectPtr effect, QString url)
{
    const QByteArray bytes = co_await bestHttpRepository_->GetByteDataFromUrl(GetImageCategoryUrl(imageCategory, url));
    co_return WithEffect(CreateTextureFromBytes(bytes), effect);
}

Base::Task<> ImageService::LoadImageFromUrl(ImageCategory imageCategory, EntryPtr entry)
{
    // These refer to the entry's key; the coroutine's own EntryPtr keeps them valid even if the
    // cache drops the entry meanwhile.
    const auto& [effect, url] = entry->key;
    // Each load takes a number. If GetImage starts load 1 and RefreshImage load 2, a late answer
    // to load 1 finds 2 in the entry and is dropped.
    const int load = ++entry->loads;
    if (IsDefaultAvatar(url)) {
        cache_->UpdateCacheEntry(entry->key, WithEffect(GetDefaultAvatar(url), effect));
        co_return;
    }
    try {
        const QImage image = co_await Download(imageCategory, effect, url);
        // The entry may have left the cache during the wait, and another may stand under its key,
        // so the number alone is not enough.
        if (load == entry->loads && IsInCache(entry))
            cache_->UpdateCacheEntry(entry->key, image);
    } catch (const std::exception& error) {
        Base::Log::Warning(QStringLiteral("No picture %1: %2").arg(url, Base::Describe(error)));
        if (load != entry->loads || entry->countedSize > 0 || !IsInCache(entry))
            co_return;  // what is on the screen stays there
        // Subscribers hear of the error first. With the entry gone, the next GetImage starts a new
        // download instead of meeting the failed one.
        entry->texture.OnError(std::current_exception());
        cache_->RemoveCacheEntry(entry->key);
    }
}

ImageService::TexturePtr ImageService::CreateDisposableTexture(const EntryPtr& entry)
{
    // Counted once per texture and given back by its dispose action, which DisposableTexture runs
    // at most once.
    cache_->IncrementReferenceCounter(entry->key);
    // The action holds cache and entry itself, so a texture may outlive the service. Null pictures
    // are filtered out, as they only mean that nothing has been loaded yet.
    return std::make_shared<DisposableTexture>(
        entry->texture.AsObservable().Where([](const QImage& image) { return !image.isNull(); }),
        [cache = cache_, entry] {
            // By now another one may stand under its key.
            if (cache->GetCacheEntry(entry->key) == entry)
                cache->DecrementReferenceCounter(entry->key);
        });
}

ImageService::TexturePtr ImageService::GetImage(ImageCategory imageCategory, const EffectPtr& effect,
                                                const QString& url)
{
    const Domain::Cache::CacheKey key{effect, url};
    // A hit starts no download, even if the picture is still on its way; it arrives through the
    // shared stream.
    if (const EntryPtr entry = cache_->GetCacheEntry(key))
        return CreateDisposableTexture(entry);
    const EntryPtr entry = cache_->AddCacheEntry(key);
    // The reference is counted before the load starts, so the entry is already held when the load
    // first touches it.
    const TexturePtr texture = CreateDisposableTexture(entry);
    LoadImageFromUrl(imageCategory, entry).Forget();
    return texture;
}

void ImageService::RefreshImage(ImageCategory imageCategory, const EffectPtr& effect, const QString& url)
{
    // Nothing new is added to the cache here: an entry exists only if the picture was requested
    // before.
    if (const EntryPtr entry = cache_->GetCacheEntry({effect, url}))
        LoadImageFromUrl(imageCategory, entry).Forget();
    else
        Base::Log::Warning(QStringLiteral("CacheLogging - Trying to refresh image which is not in cache"));
}

ImageService::TexturePtr ImageService::RefreshImageWithBase64(ImageCategory, const EffectPtr& effect,
                                                              const QString& url, const QString& base64)
{
    // Cuts off a prefix such as "data:image/png;base64,". Without a comma indexOf gives -1, so the
    // cut is at 0 and the whole text stays.
    const QByteArray text = base64.sliced(base64.indexOf(QLatin1Char(',')) + 1).toLatin1();
    const auto bytes = QByteArray::fromBase64Encoding(text, QByteArray::AbortOnBase64DecodingErrors);
    if (!bytes)
        throw Base::ArgumentException(QStringLiteral("the picture is no base64 text"));
    // Decoded before the cache is touched, so a refused picture leaves the old one in place.
    const QImage image = WithEffect(CreateTextureFromBytes(*bytes), effect);

    const Domain::Cache::CacheKey key{effect, url};
    EntryPtr entry = cache_->GetCacheEntry(key);
    if (!entry)
        entry = cache_->AddCacheEntry(key);
    ++entry->loads;  // a download that is still under way would bring the old picture
    const TexturePtr texture = CreateDisposableTexture(entry);
    cache_->UpdateCacheEntry(key, image);
    return texture;
}

// The task shares ownership of the subject, so it can still deliver after the caller has dropped
// the texture.
Base::Task<> ImageService::LoadWithoutCaching(ImageCategory imageCategory, EffectPtr effect, QString url, Result result)
{
    try {
        result->OnNext(co_await Download(imageCategory, effect, url));
    } catch (const std::exception& error) {
        Base::Log::Warning(QStringLiteral("No picture %1: %2").arg(url, Base::Describe(error)));
        result->OnError(std::current_exception());
    }
}

ImageService::TexturePtr ImageService::GetImageWithoutCaching(ImageCategory imageCategory, const EffectPtr& effect,
                                                              const QString& url)
{
    // A behavior subject replays its latest value, so a default avatar set before anyone
    // subscribes still arrives.
    const Result result = std::make_shared<Base::BehaviorSubject<QImage>>();
    if (imageCategory == ImageCategory::Avatar && IsDefaultAvatar(url))
        result->OnNext(WithEffect(GetDefaultAvatar(url), effect));
    else
        LoadWithoutCaching(imageCategory, effect, url, result).Forget();
    // There is no reference to give back, but the action must not be null, or the first Dispose
    // would log the error meant for a second one.
    return std::make_shared<DisposableTexture>(
        result->AsObservable().Where([](const QImage& image) { return !image.isNull(); }), [] {});
}

}  // namespace Norvane::Application::ImageService
