/*
 * Lets a test decide when a picture arrives and check that widgets let go of it. GetImage hands
 * out a loan that listens to the subject kept for its url; pushing an image into that subject
 * delivers it to the loans for that url, each through its own effect.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/cache/DownloadedImageCache.h"
#include "domain/services/image/IImageService.h"

#include <map>

namespace Norvane::UI {

/// An image service without a server: whoever holds it says when a picture comes, and which.
class PictureShelf : public Domain::Services::Image::IImageService {
public:
    using TexturePtr = Domain::Services::Image::TexturePtr;
    using ImageCategory = Domain::Services::Image::ImageCategory;
    using EffectPtr = Domain::Services::Image::EffectPtr;

    TexturePtr GetImage(ImageCategory, const EffectPtr& effect, const QString& url) override
    {
        // The count follows the object's lifetime, not Dispose: two loans of one url make onLoan
        // 2, and it falls to 1 when the last pointer to either is gone. The loan refers to the
        // shelf, so the shelf has to outlive it.
        struct Loan : Domain::Services::Image::IDisposableTexture {
            explicit Loan(PictureShelf& theShelf) : shelf(theShelf) { ++shelf.onLoan; }
            ~Loan() override { --shelf.onLoan; }
            Base::Observable<QImage> Texture() const override { return texture; }
            void Dispose() override {}
            PictureShelf& shelf;
            Base::Observable<QImage> texture;
        };
        auto loan = std::make_shared<Loan>(*this);
        // Indexing creates the subject if the url is new, so a widget may ask before the test has
        // a picture. Map nodes do not move, so adding other urls leaves this subject in place.
        loan->texture = pictures[url]
                            .AsObservable()
                            .Where([](const QImage& image) { return !image.isNull(); })
                            .Select([effect](const QImage& image) { return effect ? effect->Apply(image) : image; });
        return loan;
    }
    void RefreshImage(ImageCategory, const EffectPtr&, const QString&) override {}
    TexturePtr RefreshImageWithBase64(ImageCategory category, const EffectPtr& effect, const QString& url,
                                      const QString&) override
    {
        return GetImage(category, effect, url);
    }
    TexturePtr GetImageWithoutCaching(ImageCategory category, const EffectPtr& effect, const QString& url) override
    {
        return GetImage(category, effect, url);
    }

    std::map<QString, Base::BehaviorSubject<QImage>> pictures;
    int onLoan = 0;
};

}  // namespace Norvane::UI
