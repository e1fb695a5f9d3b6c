/*
 * Paints the parts of a tile with QPainter, each into a fresh transparent image that is handed
 * back by value. The caller gives the long side in pixels; the short side follows from the tile's
 * proportions, and nearly every detail is a fraction of the width, so a picture keeps its look at
 * any size. Face picks ivory or wood, while Shadow and Glow are both made by Halo with another
 * colour and strength. The helpers expect a painter without a pen, as a pen left over would
 * outline each later fill.
 */
#include "game/view/TilePainter.h"

#include "game/table/Tile.h"
#include "ui/core/Theme.h"

#include <QPainter>
#include <QPainterPath>

#include <cmath>

namespace Norvane::Games::Tessellar::TilePainter {

namespace {

// A tile 100 pixels wide gets corners of radius 16. Face, Side and Halo all use this, so that
// their outlines match when laid over each other.
constexpr double roundness = 0.16;  // of the short side

QSizeF SizeOf(double length) { return {length * Tile::width / Tile::length, length}; }

QImage Canvas(const QSizeF& size)
{
    QImage image(size.toSize(), QImage::Format_ARGB32_Premultiplied);
    // A new QImage holds uninitialised memory; without this the corners outside the rounded shape
    // would show rubbish.
    image.fill(Qt::transparent);
    return image;
}

/// The places of the pips in a half, in thirds of its side from the middle.
std::vector<QPointF> Pips(int count)
{
    // The index is the count, and row 0 is empty, so a blank half needs no case of its own. As y
    // grows downwards, {-1, -1} is the upper left pip.
    static const std::vector<std::vector<QPointF>> places = {
        {},
        {{0, 0}},
        {{-1, -1}, {1, 1}},
        {{-1, -1}, {0, 0}, {1, 1}},
        {{-1, -1}, {1, -1}, {-1, 1}, {1, 1}},
        {{-1, -1}, {1, -1}, {0, 0}, {-1, 1}, {1, 1}},
        {{-1, -1}, {1, -1}, {-1, 0}, {1, 0}, {-1, 1}, {1, 1}},
    };
    // A character that is no digit arrives as -1 and becomes a blank half; anything above 6 is
    // shown as six.
    return places[static_cast<std::size_t>(std::clamp(count, 0, 6))];
}

// Makes a pip look sunken. The light disc goes first, 0.18 of the radius lower, and the dark hole
// then covers all but a thin crescent at the bottom: 1.8 pixels for a radius of 10.
void PaintPip(QPainter& painter, const QPointF& at, double radius)
{
    QRadialGradient hole(at + QPointF(0, radius * 0.35), radius * 1.2);
    hole.setColorAt(0, QColor(0x52, 0x30, 0x1a));
    hole.setColorAt(1, QColor(0x1d, 0x0e, 0x06));
    painter.setBrush(QColor(255, 255, 255, 170));
    painter.drawEllipse(at + QPointF(0, radius * 0.18), radius, radius);  // light on the lower rim
    painter.setBrush(hole);
    painter.drawEllipse(at, radius, radius);
}

void PaintBack(QPainter& painter, const QRectF& area)
{
    QLinearGradient wood(area.topLeft(), area.bottomRight());
    wood.setColorAt(0, QColor(0x8c, 0x4a, 0x26));
    wood.setColorAt(0.5, QColor(0x6f, 0x36, 0x1a));
    wood.setColorAt(1, QColor(0x56, 0x28, 0x12));
    const double round = area.width() * roundness;
    painter.setBrush(wood);
    painter.drawRoundedRect(area, round, round);
    const double rim = area.width() * 0.09;
    painter.setBrush(Qt::NoBrush);
    painter.setPen(QPen(UI::Theme::brass(), area.width() * 0.035));
    painter.drawRoundedRect(area.adjusted(rim, rim, -rim, -rim), round * 0.6, round * 0.6);
    // A compass star.
    QPainterPath star;
    const QPointF middle = area.center();
    for (int i = 0; i < 16; ++i) {
        // Sixteen corners, 22.5 degrees apart: 0, 4, 8 and 12 are the long points, 2, 6, 10 and 14
        // the shorter ones, and the odd ones the notches between them.
        const double reach = area.width() * (i % 4 == 0 ? 0.3 : i % 2 == 0 ? 0.2 : 0.075);
        const double angle = i * M_PI / 8;
        // The minus before the cosine puts corner 0 at the top, as y grows downwards; the others
        // follow clockwise.
        const QPointF point = middle + QPointF(std::sin(angle), -std::cos(angle)) * reach;
        i ? star.lineTo(point) : star.moveTo(point);
    }
    star.closeSubpath();
    // The brass pen of the rim would otherwise thicken the star.
    painter.setPen(Qt::NoPen);
    painter.setBrush(UI::Theme::brass());
    painter.drawPath(star);
}

void PaintIvory(QPainter& painter, const QRectF& area, const QString& id)
{
    const double round = area.width() * roundness;
    QLinearGradient ivory(area.topLeft(), area.bottomRight());
    ivory.setColorAt(0, QColor(0xff, 0xfb, 0xee));
    ivory.setColorAt(0.6, QColor(0xf7, 0xec, 0xd2));
    ivory.setColorAt(1, QColor(0xe6, 0xd2, 0xab));
    painter.setBrush(ivory);
    painter.drawRoundedRect(area, round, round);
    painter.setBrush(Qt::NoBrush);
    painter.setPen(QPen(QColor(255, 255, 255, 210), area.width() * 0.03));
    const double rim = area.width() * 0.035;
    painter.drawRoundedRect(area.adjusted(rim, rim, -rim, -rim), round * 0.85, round * 0.85);
    painter.setPen(Qt::NoPen);

    const QPointF middle = area.center();
    const double line = area.width() * 0.035;
    painter.setBrush(QColor(0x3a, 0x22, 0x12, 200));
    painter.drawRoundedRect(QRectF(middle.x() - area.width() * 0.38, middle.y() - line / 2, area.width() * 0.76, line),
                            line, line);
    painter.setBrush(QColor(255, 255, 255, 190));
    painter.drawRect(QRectF(middle.x() - area.width() * 0.37, middle.y() + line / 2, area.width() * 0.74, line * 0.5));
    // The gradient's centre lies up and to the left of the pin's, so the pin seems lit from there,
    // like the ivory.
    QRadialGradient pin(middle - QPointF(line, line), area.width() * 0.09);
    pin.setColorAt(0, QColor(0xff, 0xe9, 0xa8));
    pin.setColorAt(1, QColor(0xa8, 0x72, 0x20));
    painter.setBrush(pin);
    painter.drawEllipse(middle, area.width() * 0.07, area.width() * 0.07);

    const double step = area.width() * 0.27;
    for (int half = 0; half < 2; ++half) {
        // The first digit goes to the lower half, because a positive y lies below the middle.
        const QPointF centre = middle + QPointF(0, area.height() * (half == 0 ? 0.25 : -0.25));
        for (const QPointF& place : Pips(id[half].digitValue()))
            PaintPip(painter, centre + place * step, area.width() * 0.095);
    }
}

/// A rounded rectangle that fades out over the margin.
QImage Halo(double length, const QColor& color, double strength)
{
    const QSizeF tile = SizeOf(length);
    // For a tile 100 pixels wide this is 35 on each side, so the picture is 170 wide and has to be
    // placed that much further out than the tile.
    const double room = tile.width() * margin;
    QImage image = Canvas(tile + QSizeF(2 * room, 2 * room));
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    constexpr int layers = 14;
    for (int i = 0; i < layers; ++i) {
        // Each layer is a little smaller than the last and lies on top of it, so the translucent
        // colours add up towards the tile and thin out at the edge.
        const double inset = room * i / layers;
        QColor layer = color;
        // Inner layers weigh more: with a strength of 0.4 the alpha rises from about 0.029 to
        // about 0.082. It replaces the alpha of the given colour.
        layer.setAlphaF(strength / layers * (1 + 2.0 * i / layers));
        painter.setBrush(layer);
        const double round = tile.width() * roundness + room - inset;
        painter.drawRoundedRect(QRectF(image.rect()).adjusted(inset, inset, -inset, -inset), round, round);
    }
    return image;
}

}  // namespace

QImage Face(const QString& id, double length, bool isActive)
{
    QImage image = Canvas(SizeOf(length));
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    const QRectF area = image.rect();
    // Only an id of exactly two characters gets a face, which is what lets PaintIvory read id[0]
    // and id[1].
    id.size() == 2 ? PaintIvory(painter, area, id) : PaintBack(painter, area);
    if (!isActive) {
        // Tints only what is already painted; the default mode would fill the transparent corners
        // too.
        painter.setCompositionMode(QPainter::CompositionMode_SourceAtop);
        painter.fillRect(area, QColor(40, 22, 10, 120));
    }
    return image;
}

QImage Side(double length)
{
    QImage image = Canvas(SizeOf(length));
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0x8a, 0x68, 0x3e));
    const double round = image.width() * roundness;
    painter.drawRoundedRect(image.rect(), round, round);
    return image;
}

QImage Shadow(double length) { return Halo(length, Qt::black, 0.4); }
QImage Glow(double length, const QColor& color) { return Halo(length, color, 1.1); }

}  // namespace Norvane::Games::Tessellar::TilePainter
