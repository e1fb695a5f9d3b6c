#pragma once

#include <QColor>
#include <QPainter>
#include <QPainterPath>

/// What the game's things are made of, painted by hand in any size.
namespace Norvane::UI::Art {

/// Chance that is always the same: a thing looks alike each time it is painted.
class Grain {
public:
    explicit Grain(quint32 seed) : state_(seed * 2654435761u + 1) {}
    double Next()  ///< from 0 to 1
    {
        state_ ^= state_ << 13;
        state_ ^= state_ >> 17;
        state_ ^= state_ << 5;
        return state_ / 4294967296.0;
    }
    double Next(double from, double to) { return from + (to - from) * Next(); }

private:
    quint32 state_;
};

void PaintWood(QPainter& painter, const QPainterPath& shape, const QColor& color, quint32 seed, bool upright = false,
               double contrast = 1);
void PaintParchment(QPainter& painter, const QPainterPath& shape, quint32 seed);
void PaintFelt(QPainter& painter, const QRectF& area, const QColor& color, quint32 seed);
/// A rim of worn metal along the shape's edge.
void PaintBrassRim(QPainter& painter, const QPainterPath& shape, double width);
void PaintNail(QPainter& painter, const QPointF& at, double radius);

/// A sheet whose left and right edges are torn.
QPainterPath TornSheet(const QRectF& area, double depth, quint32 seed);
QPainterPath RoundedRect(const QRectF& area, double radius);

}  // namespace Norvane::UI::Art
