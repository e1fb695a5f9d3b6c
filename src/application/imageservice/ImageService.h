/*
 * Declares the picture service with its limits and its two ways to a picture, through the cache or
 * past it. Public calls return at once with a texture whose stream delivers the picture when it is
 * ready; private coroutines do the waiting. Cached entries are reference counted through these
 * textures.
 */
#pragma once

#include "domain/cache/DownloadedImageCache.h"
#include "domain/services/image/IImageService.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}
namespace Norvane::Domain::Config {
class IConfigRepository;
}

namespace Norvane::Application::ImageService {

/// Downloads the pictures, or takes them from the cache. "default-avatar..." names one that the game brings along.
///
/// PNG and JPEG only, and none that would fill the memory: players upload them.
class ImageService : public Domain::Services::Image::IImageService, public Base::Owner {
public:
    using ImageCategory = Domain::Services::Image::ImageCategory;
    using TexturePtr = Domain::Services::Image::TexturePtr;
    using EffectPtr = Domain::Services::Image::EffectPtr;

    // Applies to the encoded file; a file of exactly this size still passes.
    static constexpr qint64 mostBytes = 16 * 1024 * 1024;
    // Width times height as the file states them, checked before decoding. At four bytes a pixel
    // the limit comes to 64 MiB.
    static constexpr qint64 mostPixels = 16 * 1024 * 1024;
    static constexpr int mostScans = 100;     ///< usual ones have a dozen
    static constexpr int longestSide = 1600;  ///< in pixels; larger ones are kept in this size

    ImageService(std::shared_ptr<Domain::Config::IConfigRepository> httpConfigRepository,
                 std::shared_ptr<BestHttp::BestHttpRepository> bestHttpRepository,
                 std::shared_ptr<Domain::Cache::DownloadedImageCache> cache);

    using IImageService::GetImage;
    // Keep the texture as long as the picture is shown: disposing or dropping it gives the
    // reference back.
    TexturePtr GetImage(ImageCategory imageCategory, const EffectPtr& effect, const QString& url) override;
    // Returns no texture and counts no reference; those who hold one already get the new picture.
    void RefreshImage(ImageCategory imageCategory, const EffectPtr& effect, const QString& url) override;
    // Throws if the text is no base64 or the picture is refused. The category plays no part, since
    // nothing is downloaded.
    TexturePtr RefreshImageWithBase64(ImageCategory imageCategory, const EffectPtr& effect, const QString& url,
                                      const QString& base64) override;
    // Each call loads for itself, and neither reads nor fills the cache.
    TexturePtr GetImageWithoutCaching(ImageCategory imageCategory, const EffectPtr& effect,
                                      const QString& url) override;

private:
    using EntryPtr = Domain::Cache::DownloadedImageCache::EntryPtr;
    using Result = std::shared_ptr<Base::BehaviorSubject<QImage>>;

    QString GetImageCategoryUrl(ImageCategory imageCategory, const QString& url) const;
    Base::Task<QImage> Download(ImageCategory imageCategory, EffectPtr effect, QString url);
    Base::Task<> LoadImageFromUrl(ImageCategory imageCategory, EntryPtr entry);
    Base::Task<> LoadWithoutCaching(ImageCategory imageCategory, EffectPtr effect, QString url, Result result);
    // Compares the entries themselves, not their keys: one that was removed and created anew under
    // the same key counts as another.
    bool IsInCache(const EntryPtr& entry) const { return cache_->GetCacheEntry(entry->key) == entry; }
    TexturePtr CreateDisposableTexture(const EntryPtr& entry);

    std::shared_ptr<Domain::Config::IConfigRepository> httpConfigRepository_;
    std::shared_ptr<BestHttp::BestHttpRepository> bestHttpRepository_;
    // Dispose actions of textures share it and may keep it alive longer than this service.
    std::shared_ptr<Domain::Cache::DownloadedImageCache> cache_;
};

}  // namespace Norvane::Application::ImageService
