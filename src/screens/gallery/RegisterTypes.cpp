/*
 * Registers the gallery's drag area, picture and view under fixed names, which must match the
 * names used wherever these types are created.
 */
#include "screens/gallery/RegisterTypes.h"

#include "screens/gallery/GalleryDragArea.h"
#include "screens/gallery/GalleryPicture.h"
#include "screens/gallery/GalleryView.h"
#include "ui/core/RegisterType.h"

namespace Norvane::UI::Gallery {

void RegisterTypes()
{
    RegisterType<GalleryDragArea>("GalleryDragArea");
    RegisterType<GalleryPicture>("GalleryPicture");
    RegisterType<GalleryView>("GalleryView");
}

}  // namespace Norvane::UI::Gallery
