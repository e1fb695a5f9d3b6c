/*
 * Paints wood, parchment, felt and brass onto whatever painter it is given, and builds the
 * outlines for them. Irregularities come from a `Grain` made from the caller's seed, so the order
 * of its draws is part of the look: one more draw in between changes everything after it. Wood is
 * made pixel by pixel in an image of its own, the rest with the painter directly. `PaintWood` and
 * `PaintParchment` put the painter back as it was; the felt, rim and nail leave their pen or brush
 * behind.
 */
#include "ui/art/Materials.h"

#include "ui/core/Theme.h"

#include <QImage>

#include <cmath>
#include <vector>

namespace Norvane::UI::Art {

QPainterPath RoundedRect(const QRectF& area, double radius)
{
    QPainterPath path;
    path.addRoundedRect(area, radius, radius);
    return path;
}

namespace {

/// Draws a soft line from point to point, given by how far it is across at equal steps along. The painter's own strokes
/// would take ten times as long for a board full of them.
void DrawFibre(QImage& board, const std::vector<double>& across, double width, const QColor& shade, bool upright)
{
    const int length = upright ? board.height() : board.width();
    const int breadth = upright ? board.width() : board.height();
    const auto mix = [&](int along, int at, double cover) {
        // Waves and the knot can push a fibre past the edge of the board; that part is dropped.
        if (at < 0 || at >= breadth || cover <= 0)
            return;
        QRgb& pixel = reinterpret_cast<QRgb*>(board.scanLine(upright ? along : at))[upright ? at : along];
        const double part = std::min(cover, 1.0) * shade.alphaF();
        const auto blend = [part](int under, int over) {
            return static_cast<int>(under + (over - under) * part + 0.5);
        };
        pixel = qRgb(blend(qRed(pixel), shade.red()), blend(qGreen(pixel), shade.green()),
                     blend(qBlue(pixel), shade.blue()));
    };
    // Needs at least two points, as each place is interpolated between a point and the next.
    const double steps = static_cast<double>(across.size() - 1);
    for (int along = 0; along < length; ++along) {
        // Staying just below the last index keeps `before + 1` inside the list: with 25 points,
        // `before` is at most 23.
        const double step = std::min(steps * along / length, steps - 0.001);
        const auto before = static_cast<std::size_t>(step);
        const double middle =
            across[before] + (across[before + 1] - across[before]) * (step - static_cast<double>(before));
        const double from = middle - width / 2, to = middle + width / 2;
        // Each pixel is covered by the share of it that lies under the line, which makes the edges
        // soft. A line from 3.3 to 4.5 covers pixel 3 by 0.7 and pixel 4 by 0.5.
        for (int at = static_cast<int>(std::floor(from)); at < to; ++at)
            mix(along, at, std::min(to, at + 1.0) - std::max(from, static_cast<double>(at)));
    }
}

}  // namespace

void PaintWood(QPainter& painter, const QPainterPath& shape, const QColor& color, quint32 seed, bool upright,
               double contrast)
{
    const QRectF area = shape.boundingRect();
    // At least one pixel each way, since Qt cannot paint on an empty image. The 32-bit format is
    // what `DrawFibre` writes to directly.
    QImage board(area.size().toSize().expandedTo({1, 1}), QImage::Format_RGB32);
    QLinearGradient light(0, 0, upright ? board.width() : 0, upright ? 0 : board.height());
    light.setColorAt(0, color.lighter(118));
    light.setColorAt(0.5, color);
    light.setColorAt(1, color.darker(125));
    QPainter(&board).fillRect(board.rect(), light);

    // Fibres run along the plank and bend round a few knots.
    Grain grain(seed);
    const double length = upright ? area.height() : area.width();
    const double breadth = upright ? area.width() : area.height();
    // Fibres grow with the board, so large and small ones look alike: 900 by 400 gives 600 / 90,
    // about 6.7 pixels. Below a mean side of 90 it stays at 1.
    const double unit = std::max(1.0, std::sqrt(length * breadth) / 90);
    // The board's one knot keeps a fifth of the length and breadth away from the edges.
    const double knotAt = grain.Next(0.2, 0.8) * length;
    const double knotAcross = grain.Next(0.2, 0.8) * breadth;
    for (double across = 0; across < breadth; across += unit * grain.Next(0.5, 1.8)) {
        std::vector<double> fibre;
        const double wave = grain.Next(0, 6.28);
        const double swing = unit * grain.Next(0.3, 1.4);
        for (int i = 0; i <= 24; ++i) {
            const double along = length * i / 24;
            // Close to 1 beside the knot, it falls off along the board within some 9 units to
            // either side.
            const double near = std::exp(-std::pow((along - knotAt) / (unit * 9), 2));
            // Fibres on the two sides of the knot are pushed apart by up to 3 units, less the
            // farther across they run, and so bend round it.
            const double push = (across > knotAcross ? 1 : -1) * near * unit * 3 *
                                std::exp(-std::abs(across - knotAcross) / (unit * 8));
            fibre.push_back(across + push + swing * std::sin(along / (unit * 22) + wave));
        }
        QColor shade = grain.Next() < 0.7 ? color.darker(190) : color.lighter(170);
        // The contrast thins out all fibres alike: at 0.45, the strongest cover falls from 0.28 to
        // about 0.13.
        shade.setAlphaF(static_cast<float>(contrast * grain.Next(0.05, 0.28)));
        DrawFibre(board, fibre, unit * grain.Next(0.25, 0.8), shade, upright);
    }
    painter.save();
    // Intersecting keeps a clip that the caller has set, instead of replacing it.
    painter.setClipPath(shape, Qt::IntersectClip);
    // The board has whole pixels and is stretched slightly to fill an area with fractions.
    painter.drawImage(area, board);
    painter.restore();
}

void PaintParchment(QPainter& painter, const QPainterPath& shape, quint32 seed)
{
    const QRectF area = shape.boundingRect();
    const QColor paper = Theme::parchment();
    painter.save();
    painter.setClipPath(shape, Qt::IntersectClip);
    painter.fillRect(area, paper);
    Grain grain(seed);
    // Stains, fibres and burnt edges are measured by the longer side, so they grow with the sheet.
    const double size = std::max(area.width(), area.height());
    for (int i = 0; i < 26; ++i) {  // stains and lighter clouds
        const QPointF at(area.left() + grain.Next() * area.width(), area.top() + grain.Next() * area.height());
        const double radius = size * grain.Next(0.05, 0.24);
        QColor tone = grain.Next() < 0.6 ? QColor(0xc9, 0x9a, 0x58) : QColor(0xff, 0xf6, 0xdd);
        tone.setAlphaF(static_cast<float>(grain.Next(0.05, 0.17)));
        QRadialGradient cloud(at, radius);
        cloud.setColorAt(0, tone);
        // The cloud ends in the same tone without cover, so it fades out softly. The corners of
        // the square lie beyond the radius and stay clear.
        tone.setAlpha(0);
        cloud.setColorAt(1, tone);
        painter.fillRect(QRectF(at.x() - radius, at.y() - radius, 2 * radius, 2 * radius), cloud);
    }
    for (int i = 0; i < 90; ++i) {  // fibres
        const QPointF at(area.left() + grain.Next() * area.width(), area.top() + grain.Next() * area.height());
        painter.setPen(QPen(QColor(0x8a, 0x5a, 0x2a, static_cast<int>(grain.Next(14, 40))), size / 700));
        painter.drawLine(at, at + QPointF(grain.Next(-1, 1), grain.Next(-0.4, 0.4)) * size / 40);
    }
    // Without this, a brush left by the caller would fill the sheet when its outline is drawn.
    painter.setBrush(Qt::NoBrush);
    for (int i = 0; i < 5; ++i) {  // burnt edges
        // The lines get narrower and lie over one another, so the brown deepens towards the edge.
        // At a size of 600 they are 50 down to 10 wide, and the clip leaves the inner half of
        // each.
        painter.setPen(QPen(QColor(0x7a, 0x48, 0x1c, 26), size / 60 * (5 - i)));
        painter.drawPath(shape);
    }
    painter.restore();
}

void PaintFelt(QPainter& painter, const QRectF& area, const QColor& color, quint32 seed)
{
    QRadialGradient light(area.center(), std::max(area.width(), area.height()) * 0.62);
    light.setColorAt(0, color.lighter(128));
    light.setColorAt(0.6, color);
    light.setColorAt(1, color.darker(175));
    painter.fillRect(area, light);
    Grain grain(seed);
    // One thread for 160 square pixels: a cloth of 1600 by 900 gets 9000. Their length is in
    // pixels too, so the weave stays equally fine at any size.
    const int threads = static_cast<int>(area.width() * area.height() / 160);
    const bool isSmooth = painter.testRenderHint(QPainter::Antialiasing);
    // Thousands of short lines are drawn faster without smoothing; the caller's setting is put
    // back below.
    painter.setRenderHint(QPainter::Antialiasing, false);
    for (int i = 0; i < threads; ++i) {
        const QPointF at(area.left() + grain.Next() * area.width(), area.top() + grain.Next() * area.height());
        painter.setPen(QPen(grain.Next() < 0.5 ? QColor(0, 0, 0, 20) : QColor(255, 255, 255, 13), 1));
        // Threads at the border may reach 3 pixels past the area, so a caller with a shaped cloth
        // sets a clip first.
        painter.drawLine(at, at + QPointF(grain.Next(-3, 3), grain.Next(-3, 3)));
    }
    painter.setRenderHint(QPainter::Antialiasing, isSmooth);
}

void PaintBrassRim(QPainter& painter, const QPainterPath& shape, double width)
{
    const QRectF area = shape.boundingRect();
    QLinearGradient metal(area.topLeft(), area.bottomRight());
    const QColor brass = Theme::brass();
    metal.setColorAt(0, brass.lighter(150));
    metal.setColorAt(0.3, brass.darker(115));
    metal.setColorAt(0.5, brass.lighter(130));
    metal.setColorAt(0.75, brass.darker(150));
    metal.setColorAt(1, brass);
    painter.setBrush(Qt::NoBrush);
    // The dark line goes underneath and is wider: for a rim of 5 it measures 8 and shows 1.5 on
    // either side of the metal.
    painter.setPen(QPen(QColor(0x2a, 0x14, 0x06), width * 1.6));
    painter.drawPath(shape);
    painter.setPen(QPen(metal, width));
    painter.drawPath(shape);
}

void PaintNail(QPainter& painter, const QPointF& at, double radius)
{
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0, 0, 0, 90));
    painter.drawEllipse(at + QPointF(0, radius * 0.35), radius * 1.15, radius * 1.15);
    // The light sits up and to the left, about 0.5 radii from the middle. The far edge is thus
    // nearly 1.5 radii away, where the gradient reaches its darkest tone.
    QRadialGradient head(at - QPointF(radius, radius) * 0.35, radius * 1.5);
    head.setColorAt(0, Theme::brass().lighter(165));
    head.setColorAt(0.6, Theme::brass().darker(120));
    head.setColorAt(1, Theme::brass().darker(240));
    painter.setBrush(head);
    painter.drawEllipse(at, radius, radius);
}

QPainterPath TornSheet(const QRectF& area, double depth, quint32 seed)
{
    Grain grain(seed);
    QPainterPath path(area.topLeft());
    path.lineTo(area.topRight());
    // A notch for each `depth` of height: 700 high with a depth of 14 gives 50 steps. A depth
    // below 1 counts as 1 here, which also avoids dividing by zero.
    const int steps = std::max(6, static_cast<int>(area.height() / std::max(depth, 1.0)));
    // Tears go inwards only, so the sheet stays inside its area. The right edge is walked down and
    // the left one up, which keeps the outline from crossing itself.
    for (int i = 1; i < steps; ++i)
        path.lineTo(area.right() - grain.Next() * depth, area.top() + area.height() * i / steps);
    path.lineTo(area.bottomRight());
    path.lineTo(area.bottomLeft());
    for (int i = steps - 1; i > 0; --i)
        path.lineTo(area.left() + grain.Next() * depth, area.top() + area.height() * i / steps);
    path.closeSubpath();
    return path;
}

}  // namespace Norvane::UI::Art
