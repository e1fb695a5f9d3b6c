/*
 * Sets up the photo gallery across three lifetimes. The photo picker is bound for the application,
 * the repository and the upload use case for the player, and the textures by the gallery's own
 * route. Move a binding to another step only if all who resolve it can still reach it.
 */
#include "application/gallery/GalleryRepository.h"
#include "composition/Feature.h"
#include "domain/gallery/UploadPhotoUseCase.h"
#include "infrastructure/device/PhotoPicker.h"
#include "screens/gallery/GalleryPlaces.h"
#include "screens/gallery/GalleryTextures.h"
#include "screens/gallery/RegisterTypes.h"

namespace Norvane::Composition {

// GalleryTextures is bound by the route's install function, so other routes can't count on finding
// it.
const RegisteredFeature gallery({
    .types = UI::Gallery::RegisterTypes,
    .application =
        [](Base::Scope& scope) {
            scope.BindTo<Domain::Services::IPhotoPicker, Infrastructure::Device::PhotoPicker>();
        },
    .player =
        [](Base::Scope& scope) {
            scope.BindTo<Domain::Gallery::IGalleryRepository, Application::Gallery::GalleryRepository>();
            scope.Bind<Domain::Gallery::UploadPhotoUseCase>();
        },
    .routes = {{.path = UI::Gallery::Places::gallery.Path(),
                .view = QStringLiteral("Gallery"),
                .install = [](Base::Scope& scope) { scope.Bind<UI::Gallery::GalleryTextures>(); }}},
});

}  // namespace Norvane::Composition
