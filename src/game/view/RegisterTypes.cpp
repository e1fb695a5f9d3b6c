/*
 * Registers the table's items under the names that layouts use, and a painter for art called
 * "tile" that draws a tile's face.
 */
#include "game/view/RegisterTypes.h"

#include "game/social/GiftsView.h"
#include "game/social/PhrasesAndEmojisView.h"
#include "game/view/SeatPortrait.h"
#include "game/view/TableView.h"
#include "game/view/TilePainter.h"
#include "ui/art/ArtProvider.h"
#include "ui/core/RegisterType.h"

#include <QPainter>

namespace Norvane::Games::Tessellar {

void RegisterTypes()
{
    UI::RegisterType<TableView>("TableView");
    UI::RegisterType<SeatPortrait>("SeatPortrait");
    UI::RegisterType<TileLayer>("TileLayer");
    UI::RegisterType<PhrasesAndEmojisView>("PhrasesAndEmojisView");
    UI::RegisterType<GiftsView>("GiftsView");
    UI::Art::ArtProvider::Register(QStringLiteral("tile"),
                                   [](QPainter& painter, const QRectF& area, const QStringList& id, double) {
                                       // value(0) answers an empty string for an empty list, so
                                       // art without an id still gets a face, one with an empty
                                       // id. The image is made for the area's height and stretched
                                       // to fill the area.
                                       painter.drawImage(area, TilePainter::Face(id.value(0), area.height(), true));
                                   });
}

}  // namespace Norvane::Games::Tessellar
