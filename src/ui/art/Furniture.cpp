/*
 * Paints buttons, frames, scrolls, ropes and rooms in layers: as a rule a shadow, then wood or
 * parchment from Materials.h, then light and a brass rim. Margins and rims are multiples of `unit`
 * or parts of the area, so a picture keeps its proportions at another scale. Where an argument is
 * read with `value`, a missing one is an empty text and falls to a default colour, state or room.
 * The seeds are fixed, so the same call gives the same grain. Several functions return with a
 * clip, a pen or a scale still set on the painter; whoever paints on afterwards has to save it
 * before.
 */
#include "ui/art/Furniture.h"

#include "base/log/Log.h"
#include "ui/art/Materials.h"
#include "ui/core/Theme.h"

#include <QSvgRenderer>

namespace Norvane::UI::Art {

namespace {

// Falls back to wood for an unknown or empty name, so a button without a colour is a plain wooden
// one.
QColor Named(const QString& name)
{
    if (name == u"green")
        return Theme::good();
    if (name == u"yellow")
        return Theme::warning();
    if (name == u"red")
        return Theme::danger();
    if (name == u"blue")
        return Theme::calm();
    return Theme::wood();
}

/// A coloured face that stands out from its dark foot; pressed, it sinks into it.
void PaintRaised(QPainter& painter, const QRectF& area, const QColor& color, const QString& state, double radius,
                 double unit)
{
    const double height = 14 * unit;
    const bool isPressed = state == u"pressed";
    const QColor face = state == u"disabled" ? QColor(0x8d, 0x80, 0x70) : color;
    // The foot leaves 6 units free below, and its shadow is moved down by 5, so the shadow still
    // ends inside the area.
    const QRectF inner = area.adjusted(4 * unit, 4 * unit, -4 * unit, -6 * unit);
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0, 0, 0, 70));
    painter.drawPath(RoundedRect(inner.translated(0, 5 * unit), radius));
    painter.setBrush(face.darker(230));
    painter.drawPath(RoundedRect(inner, radius));
    // The face is 14 units shorter than the foot, which shows as a strip below it. Pressed, the
    // face moves down by 14 * 0.75 = 10.5 units and leaves 3.5 of the strip.
    QRectF top = inner.adjusted(0, 0, 0, -height);
    if (isPressed)
        top.translate(0, height * 0.75);
    const QPainterPath plank = RoundedRect(top, radius);
    // The face has the same size and seed in every state, so pressing moves and darkens the same
    // grain instead of showing another plank.
    PaintWood(painter, plank, isPressed ? face.darker(112) : face, 17, false, 0.45);
    painter.save();
    // `fillRect` knows no round corners, so the gloss is clipped to the face. The clip has to go
    // again before the rim, whose dark outer line reaches slightly past the face's edge.
    painter.setClipPath(plank);
    QLinearGradient gloss(top.topLeft(), top.bottomLeft());
    gloss.setColorAt(0, QColor(255, 255, 255, isPressed ? 30 : 95));
    // The light drops to nothing between 0.45 and 0.5, which gives the hard line of a polished
    // surface across the middle.
    gloss.setColorAt(0.45, QColor(255, 255, 255, 12));
    gloss.setColorAt(0.5, QColor(0, 0, 0, 0));
    gloss.setColorAt(1, QColor(0, 0, 0, 60));
    painter.fillRect(top, gloss);
    painter.restore();
    PaintBrassRim(painter, RoundedRect(top.adjusted(3 * unit, 3 * unit, -3 * unit, -3 * unit), radius - 3 * unit),
                  4 * unit);
}

void PaintPlanks(QPainter& painter, const QRectF& area, const QColor& color, double breadth, quint32 seed)
{
    // The last plank is cut to what is left: an area 1000 wide with planks of 180 gets five whole
    // ones and one of 100. The breadth has to be above zero for the loop to move on.
    for (double x = area.left(); x < area.right(); x += breadth) {
        QPainterPath plank;
        plank.addRect(QRectF(x, area.top(), std::min(breadth, area.right() - x), area.height()));
        ++seed;
        // The factor lies between 90 and 113, and Qt darkens below 100, so neighbouring planks
        // differ a little to both sides of the colour. A seed of its own gives each plank another
        // grain.
        PaintWood(painter, plank, color.lighter(90 + static_cast<int>(Grain(seed * 77).Next() * 24)), seed, true);
        // The seam along the left edge is at least one pixel wide, so narrow planks stay apart in
        // small pictures too.
        painter.fillRect(QRectF(x, area.top(), std::max(1.0, breadth / 40), area.height()), QColor(0, 0, 0, 130));
    }
}

}  // namespace

void PaintButton(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit)
{
    // Low buttons get rounder corners in proportion: at a unit of 1, a height of 90 gives a radius
    // of 30, while from 102 upwards it stays at 34.
    PaintRaised(painter, area, Named(arguments.value(0)), arguments.value(1), std::min(34 * unit, area.height() / 3),
                unit);
}

void PaintDisc(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit)
{
    // The radius is half the width that `PaintRaised` leaves after its margins of 4 units. Qt
    // limits it to half the height of the shape, so the face, being lower than wide in a square
    // area, becomes an ellipse.
    PaintRaised(painter, area, Named(arguments.value(0)), arguments.value(1), area.width() / 2 - 4 * unit, unit);
}

void PaintPanel(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit)
{
    const QRectF frame = area.adjusted(6 * unit, 6 * unit, -6 * unit, -10 * unit);
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0, 0, 0, 80));
    painter.drawPath(RoundedRect(frame.translated(0, 6 * unit), 40 * unit));
    const QPainterPath outer = RoundedRect(frame, 40 * unit);
    // The outer board is painted whole and the dark field laid over it, so the frame is what
    // remains visible around the field.
    PaintWood(painter, outer, Theme::wood(), 3);
    PaintBrassRim(painter, RoundedRect(frame.adjusted(4 * unit, 4 * unit, -4 * unit, -4 * unit), 36 * unit), 5 * unit);
    const QRectF field = frame.adjusted(30 * unit, 30 * unit, -30 * unit, -30 * unit);
    const QPainterPath inner = RoundedRect(field, 24 * unit);
    PaintWood(painter, inner, Theme::darkWood(), 11);
    painter.setBrush(Qt::NoBrush);
    painter.setPen(QPen(QColor(0, 0, 0, 150), 6 * unit));
    painter.drawPath(inner);
    // The factors 0 and 1 pick the near and the far corner: in a frame 400 units wide the nails
    // sit at 20 and 380. With a radius of 8 they fit between the rim and the field, which begins
    // at 30.
    for (const double x : {0.0, 1.0}) {
        for (const double y : {0.0, 1.0}) {
            PaintNail(painter,
                      {frame.left() + 20 * unit + x * (frame.width() - 40 * unit),
                       frame.top() + 20 * unit + y * (frame.height() - 40 * unit)},
                      8 * unit);
        }
    }
    if (arguments.isEmpty())
        return;
    // With one colour, first and last are the same and the tint is even; with two it runs from
    // left to right. It is painted last and begins 18 units inside the area, so it also lies over
    // the inner part of the wooden frame.
    QLinearGradient tint(area.topLeft(), area.topRight());
    tint.setColorAt(0, QColor(QLatin1Char('#') + arguments.first()));
    tint.setColorAt(1, QColor(QLatin1Char('#') + arguments.last()));
    painter.fillPath(RoundedRect(area.adjusted(18 * unit, 18 * unit, -18 * unit, -18 * unit), 26 * unit), tint);
}

void PaintPlate(QPainter& painter, const QRectF& area, const Arguments&, double unit)
{
    const QRectF plate = area.adjusted(3 * unit, 3 * unit, -3 * unit, -6 * unit);
    // Below a height of 56 units the ends become half circles.
    const double radius = std::min(28 * unit, plate.height() / 2);
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0, 0, 0, 80));
    painter.drawPath(RoundedRect(plate.translated(0, 4 * unit), radius));
    PaintWood(painter, RoundedRect(plate, radius), Theme::darkWood(), 5);
    PaintBrassRim(painter, RoundedRect(plate.adjusted(2 * unit, 2 * unit, -2 * unit, -2 * unit), radius - 2 * unit),
                  3 * unit);
}

/// Brass ones, for a sign. As a text, letters of that size would be drawn anew for every frame.
void PaintLetters(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit)
{
    const QString text = arguments.value(1);
    // The first letters with a direction decide: a right-to-left text takes the Arabic font, and
    // bold with it.
    QFont font(text.isRightToLeft() ? Theme::arabicFont() : Theme::titleFont());
    font.setPixelSize(arguments.value(0).toInt());
    font.setBold(text.isRightToLeft());
    font.setHintingPreference(QFont::PreferNoHinting);
    painter.setFont(font);
    // From here on, lengths are canvas units, so the area is divided by the unit to match. At a
    // unit of 2, an area of 600 by 120 becomes 300 by 60, and a letter size of 40 comes out as 80
    // pixels.
    painter.scale(unit, unit);
    const QRectF place(area.topLeft() / unit, area.size() / unit);
    painter.setPen(QColor(0, 0, 0, 192));
    // Four dark copies, each moved by one canvas unit, form an outline. They must come before the
    // brass text, or they would cover it.
    for (const QPointF& side : {QPointF(0, 1), QPointF(0, -1), QPointF(1, 0), QPointF(-1, 0)})
        painter.drawText(place.translated(side), Qt::AlignCenter, text);
    painter.setPen(Theme::brass());
    painter.drawText(place, Qt::AlignCenter, text);
}

void PaintGroove(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit)
{
    const double radius = area.height() / 2;
    // `fill` paints the bar itself and anything else the empty groove behind it. A bar without a
    // colour is brass, whereas an unknown colour name gives wood.
    if (arguments.value(0) == u"fill") {
        const QPainterPath bar = RoundedRect(area, radius);
        painter.setClipPath(bar);
        QLinearGradient light(area.topLeft(), area.bottomLeft());
        const QColor color = arguments.size() > 1 ? Named(arguments[1]) : Theme::brass();
        light.setColorAt(0, color.lighter(150));
        light.setColorAt(0.5, color);
        light.setColorAt(1, color.darker(140));
        painter.fillRect(area, light);
        return;
    }
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0x1c, 0x0e, 0x06));
    painter.drawPath(RoundedRect(area, radius));
    painter.setBrush(Qt::NoBrush);
    painter.setPen(QPen(Theme::brass().darker(130), 3 * unit));
    painter.drawPath(RoundedRect(area.adjusted(2 * unit, 2 * unit, -2 * unit, -2 * unit), radius - 2 * unit));
}

void PaintSheet(QPainter& painter, const QRectF& area, const Arguments&, double unit)
{
    // The room at the sides is for the shadow, which moves only to the right; above and below the
    // sheet reaches the area's edges.
    const QRectF sheet = area.adjusted(8 * unit, 0, -8 * unit, 0);
    const QPainterPath shape = TornSheet(sheet, 14 * unit, 21);
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0, 0, 0, 60));
    painter.drawPath(shape.translated(4 * unit, 0));
    PaintParchment(painter, shape, 4);
}

void PaintRoll(QPainter& painter, const QRectF& area, const Arguments&, double unit)
{
    // Sizes follow from the height. At 100, a knob measures 42, its nail has a radius of 25.2, and
    // the parchment begins 56.7 from either side. The area must therefore be clearly wider than
    // high, or no parchment is left between the knobs.
    const double knob = area.height() * 0.42;
    const QRectF rod(area.left() + knob * 0.5, area.center().y() - area.height() * 0.16, area.width() - knob,
                     area.height() * 0.32);
    PaintWood(painter, RoundedRect(rod, rod.height() / 2), Theme::wood(), 9);
    for (const double x : {area.left() + knob * 0.62, area.right() - knob * 0.62})
        PaintNail(painter, {x, area.center().y()}, knob * 0.6);
    const QRectF roll = area.adjusted(knob * 1.35, area.height() * 0.08, -knob * 1.35, -area.height() * 0.14);
    const QPainterPath shape = RoundedRect(roll, roll.height() * 0.3);
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0, 0, 0, 90));
    painter.drawPath(shape.translated(0, 7 * unit));
    PaintParchment(painter, shape, 8);
    painter.setClipPath(shape);
    // Dark at the top, bright at a quarter and darkest at the bottom: this shading makes the flat
    // parchment look round.
    QLinearGradient round(roll.topLeft(), roll.bottomLeft());
    round.setColorAt(0, QColor(0x5a, 0x30, 0x10, 120));
    round.setColorAt(0.25, QColor(255, 250, 230, 110));
    round.setColorAt(0.6, QColor(0x8a, 0x55, 0x22, 40));
    round.setColorAt(1, QColor(0x3a, 0x1c, 0x08, 170));
    painter.fillRect(roll, round);
}

void PaintRope(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit)
{
    const bool isUpright = arguments.value(0) == u"upright";
    const double breadth = isUpright ? area.width() : area.height();
    const double length = isUpright ? area.height() : area.width();
    painter.setClipPath(RoundedRect(area, breadth / 2));
    painter.fillRect(area, QColor(0x6b, 0x47, 0x22));
    // Strands are laid out as for a lying rope, from one breadth before it to one behind, so that
    // its ends are covered too; the clip cuts off the rest. A rope of 200 by 20 gets 22 strands,
    // 11 apart.
    for (double along = -breadth; along < length + breadth; along += breadth * 0.55) {
        QPainterPath strand;
        const QPointF from(along, breadth), to(along + breadth * 0.7, 0);
        strand.moveTo(from);
        strand.cubicTo(from + QPointF(breadth * 0.1, -breadth * 0.6), to + QPointF(-breadth * 0.1, breadth * 0.4), to);
        if (isUpright)
            strand = QTransform(0, 1, 1, 0, 0, 0).map(strand);
        // Moving comes after x and y are swapped for an upright rope, otherwise the area's own
        // offset would be swapped as well.
        strand.translate(area.topLeft());
        painter.setPen(QPen(QColor(0xd9, 0xb0, 0x70), breadth * 0.42, Qt::SolidLine, Qt::RoundCap));
        painter.drawPath(strand);
        painter.setPen(QPen(QColor(0xf6, 0xdc, 0xa6), std::max(unit, breadth * 0.08)));
        painter.drawPath(strand);
    }
}

void PaintRoom(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit)
{
    const QString name = arguments.value(0);
    // A name that is not listed gets the green cloth.
    const QColor felt = name == u"rookies"      ? QColor(0x1f, 0x4c, 0x66)
                        : name == u"advanced"   ? QColor(0x6a, 0x1f, 0x25)
                        : name == u"tournament" ? QColor(0x2e, 0x35, 0x3e)
                        : name == u"duel"       ? QColor(0x4a, 0x2a, 0x5e)
                        : name == u"training"   ? QColor(0x5c, 0x4a, 0x24)
                                                : QColor(0x1f, 0x5a, 0x3c);
    // The lobby has no table: it is a wall of planks with a warm light above the middle that fades
    // to near darkness.
    if (name == u"lobby") {
        PaintPlanks(painter, area, Theme::wood().darker(135), 180 * unit, 40);
        QRadialGradient lamp(area.center().x(), area.height() * 0.3, area.height() * 0.7);
        lamp.setColorAt(0, QColor(255, 190, 90, 70));
        lamp.setColorAt(0.5, QColor(0, 0, 0, 40));
        lamp.setColorAt(1, QColor(0, 0, 0, 190));
        painter.fillRect(area, lamp);
        return;
    }
    // Four boards frame the cloth, which hides the rest.
    const double board = 60 * unit;
    quint32 seed = 60;
    const auto paint = [&](const QRectF& place, bool upright) {
        QPainterPath shape;
        shape.addRect(place);
        PaintWood(painter, shape, Theme::wood(), ++seed, upright);
    };
    // The level boards come second and cover the ends of the upright ones at the corners. Counting
    // up the seed gives the four boards different grain.
    paint({area.left(), area.top(), board, area.height()}, true);
    paint({area.right() - board, area.top(), board, area.height()}, true);
    paint({area.left(), area.top(), area.width(), board}, false);
    paint({area.left(), area.bottom() - board, area.width(), board}, false);
    // The cloth begins at 26 units, the boards reach to 60. Its round corners come in to about 52
    // units on the diagonal, so wood still lies under them and no gap shows.
    const QRectF cloth = area.adjusted(26 * unit, 26 * unit, -26 * unit, -26 * unit);
    const QPainterPath edge = RoundedRect(cloth, 90 * unit);
    painter.save();
    painter.setClipPath(edge);
    PaintFelt(painter, cloth, felt, 5);
    // Half of this line falls outside the clip, which leaves a shadow 12 units wide along the
    // inner edge. The rim follows after `restore`, so that both its halves show.
    painter.setPen(QPen(QColor(0, 0, 0, 90), 24 * unit));
    painter.drawPath(edge);
    painter.restore();
    PaintBrassRim(painter, edge, 7 * unit);
}

void PaintPicture(QPainter& painter, const QRectF& area, const Arguments& arguments, double)
{
    // The name may hold slashes, which split it into several arguments: `1/cards/back` looks for
    // `cards/back.svg` and keeps the aspect.
    const QString name = arguments.mid(1).join(QLatin1Char('/'));
    QSvgRenderer picture(QStringLiteral(":/assets/pictures/%1.svg").arg(name));
    if (!picture.isValid()) {
        Base::Log::Warning(QStringLiteral("no picture is named ") + name);
        return;
    }
    const auto aspect = static_cast<Qt::AspectRatioMode>(arguments.value(0).toInt());
    // A picture of 100 by 50 in an area of 200 by 200 becomes 200 by 100 when the aspect is kept,
    // and 400 by 200, past the area's sides, when it is kept by expanding. A missing mode counts
    // as 0, which stretches it.
    QRectF place(QPointF(), QSizeF(picture.defaultSize()).scaled(area.size(), aspect));
    place.moveCenter(area.center());
    picture.render(&painter, place);
}

}  // namespace Norvane::UI::Art
