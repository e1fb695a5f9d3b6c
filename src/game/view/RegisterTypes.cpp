#include "game/view/RegisterTypes.h"

#include "game/social/GiftsView.h"
#include "game/social/PhrasesAndEmojisView.h"
#include "game/view/SeatPortrait.h"
#include "game/view/TableView.h"
#include "game/view/TilePainter.h"
#include "ui/art/ArtProvider.h"

#include <QPainter>

namespace Norvane::Games::Tessellar {

void RegisterTypes()
{
    constexpr const char* module = "Norvane";
    qmlRegisterType<TableView>(module, 1, 0, "TableView");
    qmlRegisterType<SeatPortrait>(module, 1, 0, "SeatPortrait");
    qmlRegisterType<TileLayer>(module, 1, 0, "TileLayer");
    qmlRegisterType<PhrasesAndEmojisView>(module, 1, 0, "PhrasesAndEmojisView");
    qmlRegisterType<GiftsView>(module, 1, 0, "GiftsView");
    UI::Art::ArtProvider::Register(QStringLiteral("tile"),
                                   [](QPainter& painter, const QRectF& area, const QStringList& id, double) {
                                       painter.drawImage(area, TilePainter::Face(id.value(0), area.height(), true));
                                   });
}

}  // namespace Norvane::Games::Tessellar
