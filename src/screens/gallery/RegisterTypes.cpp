#include "screens/gallery/RegisterTypes.h"

#include "screens/gallery/GalleryDragArea.h"
#include "screens/gallery/GalleryPicture.h"
#include "screens/gallery/GalleryView.h"

#include <QQmlEngine>

namespace Norvane::UI::Gallery {

void RegisterTypes()
{
    qmlRegisterType<GalleryDragArea>("Norvane", 1, 0, "GalleryDragArea");
    qmlRegisterType<GalleryPicture>("Norvane", 1, 0, "GalleryPicture");
    qmlRegisterType<GalleryView>("Norvane", 1, 0, "GalleryView");
}

}  // namespace Norvane::UI::Gallery
