/*
 * Lays pieces at even distances along a quadratic Bezier curve and turns each towards the next. A
 * change of any of the four settings runs DrawPath, which builds the whole list anew.
 */
#include "screens/tutorial/ArrowWithTail.h"

#include <QLineF>

namespace Norvane::UI::Tutorial {

namespace {

constexpr int samples = 100;
// With a step of zero the inner loop of DrawPath would not end.
constexpr double leastSpacing = 1;

QPointF Between(const QPointF& a, const QPointF& b, double share) { return a + (b - a) * share; }

/// From upright, clockwise.
double AngleTo(const QPointF& from, const QPointF& to) { return 90 - QLineF(from, to).angle(); }

}  // namespace

ArrowWithTail::ArrowWithTail(QQuickItem* parent) : QQuickItem(parent)
{
    // Set before the connections exist, so it draws nothing yet.
    SetSpacing(30);
    for (auto changed : {&ArrowWithTail::startChanged, &ArrowWithTail::curveChanged, &ArrowWithTail::endChanged,
                         &ArrowWithTail::spacingChanged})
        QObject::connect(this, changed, this, &ArrowWithTail::DrawPath);
}

void ArrowWithTail::DrawPath()
{
    const double step = std::max(spacing(), leastSpacing);
    std::vector<QPointF> points{start()};
    QPointF last = start();
    double way = 0;
    for (int i = 1; i <= samples; ++i) {
        const double share = static_cast<double>(i) / samples;
        // Interpolating twice gives the point of the curve at that share.
        const QPointF at = Between(Between(start(), curve(), share), Between(curve(), end(), share), share);
        double length = QLineF(last, at).length();
        while (way + length >= step) {
            // With step 30, way 20 and length 25, the piece sits at 10/25 of the stretch; the
            // remaining 15 carry over to the next sample.
            last = Between(last, at, (step - way) / length);
            points.push_back(last);
            way = 0;
            length = QLineF(last, at).length();
        }
        way += length;
        last = at;
    }
    QVariantList all;
    for (std::size_t i = 0; i < points.size(); ++i) {
        // The head has no next piece, so it points at the end, which it may miss by less than a
        // step.
        const bool isHead = i + 1 == points.size();
        all.append(QVariantMap{{QStringLiteral("x"), points[i].x()},
                               {QStringLiteral("y"), points[i].y()},
                               {QStringLiteral("angle"), AngleTo(points[i], isHead ? end() : points[i + 1])}});
    }
    SetPieces(all);
}

}  // namespace Norvane::UI::Tutorial

#include "moc_ArrowWithTail.cpp"
