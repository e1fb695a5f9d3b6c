/*
 * Keeps the player's own gallery images as a reactive value and declares the asynchronous calls
 * that read and change galleries. ownImages_ starts without a value, and OwnImages exposes it as a
 * stream that stays silent until one is there. The other public calls return tasks, so their
 * outcome is known only once these are awaited.
 */
#pragma once

#include "application/utils/LastWord.h"
#include "base/reactive/ReactiveProperty.h"
#include "domain/gallery/IGalleryRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Gallery {

class GalleryRepository : public Domain::Gallery::IGalleryRepository, public Base::Owner {
public:
    using GalleryImages = Domain::Gallery::GalleryImages;

    GalleryRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                      std::shared_ptr<Domain::Users::ICurrentUserDataRepository> currentUserDataRepository,
                      std::shared_ptr<Base::Clock> clock)
        : repository_(std::move(repository)), user_(std::move(currentUserDataRepository)), lastWord_(std::move(clock))
    {
    }

    Base::Observable<GalleryImages> OwnImages() const override
    {
        // WhereNonNull drops the empty optional, so the dereference in Select never meets one. An
        // early subscriber gets nothing at first, not a gallery with no images.
        return ownImages_.AsObservable().WhereNonNull().Select([](const auto& images) { return *images; });
    }
    Base::Task<GalleryImages> GetGallery(QString userId) override;
    Base::Task<> UploadImage(QString image) override;
    Base::Task<> DeleteImage(QString imageId) override;
    Base::Task<> SetImageAsAvatar(QString imageId) override;
    Base::Task<> LikeImage(QString userId, QString imageId) override;
    Base::Task<> ReportImage(QString userId, QString imageId) override;

private:
    Base::Task<> LoadOwn();

    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    Base::ReactiveProperty<std::optional<GalleryImages>> ownImages_;  ///< none until they are known
    // Takes over the constructor's clock; the repository keeps no other pointer to it.
    Utils::LastWord lastWord_;
};

}  // namespace Norvane::Application::Gallery
