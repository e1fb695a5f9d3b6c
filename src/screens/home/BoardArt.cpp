/*
 * Paints the pictures behind the home's boards: a tier's cloth with tiles and coins on it, the
 * parchment card and the wooden drum. RegisterBoardArt hands the three painters to the ArtProvider
 * under the names that layouts use, so it has to run before such a picture is asked for. PaintTier
 * looks its scene up in StillOf and has PaintThing put the items in place. Measures scale with the
 * unit or with the cloth's height.
 */
#include "screens/home/BoardArt.h"

#include "game/view/TilePainter.h"
#include "ui/art/ArtProvider.h"
#include "ui/art/Materials.h"
#include "ui/core/Theme.h"

#include <QSvgRenderer>

#include <map>

namespace Norvane::UI::Home {

namespace {

using Art::RoundedRect;
namespace TilePainter = Games::Tessellar::TilePainter;

/// Where a thing lies on the cloth: in shares of its height, from its left or right end.
struct Place {
    // With a cloth 200 high, x 0.42 lies 84 from the left end and x -0.4 lies 80 from the right
    // one. Because x is measured in heights too, a wider cloth moves the two groups apart and
    // keeps the spacing within them.
    double x;
    double y;
    double size;
    double angle;
};

struct Still {
    QColor cloth;
    // Painted in list order, so a later entry lies over an earlier one, and the things lie over
    // the tiles.
    std::vector<std::pair<QString, Place>> tiles;
    std::vector<std::pair<QString, Place>> things;  ///< pictures of the assets
};

/// What lies there grows with the tier. Negative places are counted from the right end.
const Still& StillOf(const QString& tier)
{
    static const QString coins = QStringLiteral("ui/coins"), coin = QStringLiteral("ui/coin"),
                         crown = QStringLiteral("icons/crown");
    static const std::map<QString, Still> stills = {
        {QStringLiteral("singlePlayer"),
         {QColor(0x6b, 0x55, 0x2a),
          {{QStringLiteral("21"), {0.42, 0.46, 0.62, -14}}, {QString(), {-0.4, 0.44, 0.62, 16}}},
          {}}},
        {QStringLiteral("beginners"),
         {QColor(0x1f, 0x66, 0x42),
          {{QStringLiteral("43"), {0.3, 0.5, 0.66, -22}},
           {QStringLiteral("33"), {0.66, 0.44, 0.66, -4}},
           {QStringLiteral("31"), {-0.36, 0.44, 0.66, 14}}},
          {{coin, {-0.74, 0.7, 0.24, 0}}}}},
        {QStringLiteral("rookies"),
         {QColor(0x1f, 0x56, 0x78),
          {{QStringLiteral("52"), {0.26, 0.52, 0.66, -28}},
           {QStringLiteral("55"), {0.58, 0.43, 0.66, -12}},
           {QStringLiteral("54"), {0.92, 0.42, 0.66, 4}},
           {QStringLiteral("64"), {-0.3, 0.46, 0.66, 18}}},
          {{coins, {-0.74, 0.58, 0.5, 0}}}}},
        {QStringLiteral("advanced"),
         {QColor(0x7a, 0x22, 0x2a),
          {{QStringLiteral("64"), {0.24, 0.54, 0.66, -32}},
           {QStringLiteral("65"), {0.54, 0.44, 0.66, -16}},
           {QStringLiteral("66"), {0.88, 0.41, 0.66, 0}}},
          {{coins, {-0.34, 0.56, 0.62, 0}}, {coins, {-0.78, 0.64, 0.46, 0}}, {crown, {-0.36, 0.24, 0.36, 8}}}}},
    };
    const auto found = stills.find(tier);
    // An unknown or absent name gets the beginners' cloth, so that entry must stay: at() throws
    // without it. The reference stays good, as the map is static and const.
    return found == stills.end() ? stills.at(QStringLiteral("beginners")) : found->second;
}

void PaintThing(QPainter& painter, const QRectF& cloth, const Place& place, const auto& paint)
{
    const double size = cloth.height() * place.size;
    painter.save();
    // The origin moves to the item's middle before the turn, so paint draws around (0, 0) and the
    // item turns about its own middle.
    painter.translate(place.x < 0 ? cloth.right() + place.x * cloth.height() : cloth.left() + place.x * cloth.height(),
                      cloth.top() + place.y * cloth.height());
    painter.rotate(place.angle);
    paint(size);
    painter.restore();
}

void PaintTier(QPainter& painter, const QRectF& area, const QStringList& arguments, double unit)
{
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    const Still& still = StillOf(arguments.value(0));
    const QRectF frame = area.adjusted(4 * unit, 4 * unit, -4 * unit, -4 * unit);
    const QPainterPath edge = RoundedRect(frame, 26 * unit);
    painter.save();
    painter.setClipPath(edge);
    Art::PaintFelt(painter, frame, still.cloth, 5);
    for (const auto& [id, place] : still.tiles) {
        PaintThing(painter, frame, place, [&painter, &tile = id](double size) {
            const auto draw = [&painter](const QImage& image, const QPointF& at) {
                painter.drawImage(at - QPointF(image.width(), image.height()) / 2, image);
            };
            // From the bottom up: shadow, side, face. The painter is already turned, so the
            // offsets turn with the tile.
            draw(TilePainter::Shadow(size), {size * 0.02, size * 0.06});
            draw(TilePainter::Side(size), {0, size * 0.035});
            draw(TilePainter::Face(tile, size, true), {});
        });
    }
    for (const auto& [name, place] : still.things) {
        PaintThing(painter, frame, place, [&painter, &thing = name](double size) {
            QSvgRenderer(QStringLiteral(":/assets/pictures/%1.svg").arg(thing))
                .render(&painter, QRectF(-size / 2, -size / 2, size, size));
        });
    }
    // The name stands on the shade at the lower edge.
    QLinearGradient shade(frame.topLeft(), frame.bottomLeft());
    shade.setColorAt(0, QColor(0, 0, 0, 50));
    shade.setColorAt(0.3, QColor(0, 0, 0, 0));
    shade.setColorAt(0.55, QColor(0, 0, 0, 20));
    shade.setColorAt(1, QColor(0, 0, 0, 190));
    painter.fillRect(frame, shade);
    painter.restore();
    // The clip is gone by now; with it, a rim that reaches past the edge would be cut off.
    Art::PaintBrassRim(painter, edge, 6 * unit);
}

void PaintCard(QPainter& painter, const QRectF& area, const QStringList&, double unit)
{
    // The 9 units below leave room for the shadow: moved down by 6, it still ends 3 units above
    // the area's lower edge.
    const QRectF card = area.adjusted(5 * unit, 3 * unit, -5 * unit, -9 * unit);
    const double radius = 26 * unit;
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0, 0, 0, 110));
    painter.drawPath(RoundedRect(card.translated(0, 6 * unit), radius));
    Art::PaintParchment(painter, RoundedRect(card, radius), 6);
    // Inset by 3 units with a radius smaller by 3, the rim's corners keep the same centres as the
    // card's.
    Art::PaintBrassRim(painter, RoundedRect(card.adjusted(3 * unit, 3 * unit, -3 * unit, -3 * unit), radius - 3 * unit),
                       7 * unit);
}

void PaintDrum(QPainter& painter, const QRectF& area, const QStringList&, double unit)
{
    const QRectF drum = area.adjusted(3 * unit, 3 * unit, -3 * unit, -3 * unit);
    const QPainterPath edge = RoundedRect(drum, 24 * unit);
    Art::PaintWood(painter, edge, Theme::wood(), 23, true, 0.7);
    painter.save();
    painter.setClipPath(edge);
    // Dark at both sides and warm in the middle, the gradient makes the flat wood look like a
    // cylinder.
    QLinearGradient round(drum.topLeft(), drum.topRight());
    round.setColorAt(0, QColor(0, 0, 0, 215));
    round.setColorAt(0.3, QColor(0, 0, 0, 70));
    round.setColorAt(0.5, QColor(255, 220, 150, 45));
    round.setColorAt(0.7, QColor(0, 0, 0, 70));
    round.setColorAt(1, QColor(0, 0, 0, 215));
    painter.fillRect(drum, round);
    painter.restore();
    Art::PaintBrassRim(painter, edge, 4 * unit);
}

}  // namespace

void RegisterBoardArt()
{
    Art::ArtProvider::Register(QStringLiteral("tier"), PaintTier);
    Art::ArtProvider::Register(QStringLiteral("card"), PaintCard);
    Art::ArtProvider::Register(QStringLiteral("drum"), PaintDrum);
}

}  // namespace Norvane::UI::Home
