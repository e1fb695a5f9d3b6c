/*
 * Supplies texts in the player's language and pictures from the network or the cache. Everything
 * is bound at the application stage, so it does not hang on a signed-in player.
 */
#include "application/imageservice/ImageService.h"
#include "application/localization/LocalizationRepository.h"
#include "application/localization/LocalizationService.h"
#include "composition/Feature.h"
#include "domain/persistentdata/LanguagePersistentRepository.h"

namespace Norvane::Composition {

using namespace Application;
using Domain::PersistentData::LanguagePersistentRepository;

const RegisteredFeature textsAndPictures({
    .application =
        [](Base::Scope& scope) {
            scope.Bind<Domain::Cache::DownloadedImageCache>();
            scope.BindTo<Domain::Services::Image::IImageService, ImageService::ImageService>();
            scope.Bind<LanguagePersistentRepository>();
            scope.BindTo<Domain::Localization::ILocalizationRepository, Localization::LocalizationRepository>();
            scope
                .Bind<Localization::LocalizationService>([](Base::Scope& services) {
                    // Taken by value into the callback below, which keeps the repository alive for
                    // as long as the callback exists.
                    const auto language = services.Resolve<LanguagePersistentRepository>();
                    // The service hands a chosen language to this callback, which writes it into
                    // the stored data. It therefore needs no knowledge of the repository itself.
                    return std::make_shared<Localization::LocalizationService>(
                        services.Resolve<Domain::Localization::ILocalizationRepository>(),
                        [language](const QString& chosen) { language->Data().Language = chosen; });
                })
                .As<Domain::Localization::ILocalizationService>();
        },
});

}  // namespace Norvane::Composition
