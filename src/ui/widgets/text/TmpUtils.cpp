/*
 * Turns a text into one painted path: LayOut splits it into glyph outlines placed around the
 * text's middle, UpdateByType bends them onto a circle or squeezes them towards a side, and paint
 * fits the result into the item. A change of any setting rebuilds shape_ and the implicit size, so
 * paint does no layout of its own.
 */
#include "ui/widgets/text/TmpUtils.h"

#include <QGlyphRun>
#include <QPainter>
#include <QTextLayout>

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Norvane::UI::Widgets {

namespace {
constexpr double outlineShare = 0.12;  // of the letters' size
}

TmpUtils::TmpUtils(QQuickItem* parent) : QQuickPaintedItem(parent)
{
    SetColor(Qt::white);
    SetOutline(Qt::transparent);
    SetRadius(3000);
    SetAngularOffset(-90);
    for (const auto changed :
         {&TmpUtils::textChanged, &TmpUtils::fontChanged, &TmpUtils::effectTypeChanged, &TmpUtils::radiusChanged,
          &TmpUtils::angularOffsetChanged, &TmpUtils::spacingChanged, &TmpUtils::skewLeftAmountChanged,
          &TmpUtils::skewRightAmountChanged, &TmpUtils::colorChanged, &TmpUtils::outlineChanged})
        connect(this, changed, this, &TmpUtils::UpdateByType);
}

std::vector<TmpUtils::Letter> TmpUtils::LayOut(double& lineHeight) const
{
    // QTextLayout does not break at a newline, so each becomes a line separator; the huge line
    // width below keeps long lines from wrapping.
    QTextLayout layout(QString(text()).replace(QLatin1Char('\n'), QChar::LineSeparator), font());
    layout.beginLayout();
    for (QTextLine line = layout.createLine(); line.isValid(); line = layout.createLine()) {
        line.setLineWidth(1e6);
        lineHeight = line.height();
        line.setPosition({-line.naturalTextWidth() / 2, line.lineNumber() * lineHeight});
    }
    layout.endLayout();

    std::vector<Letter> letters;
    const double middle = layout.lineCount() * lineHeight / 2;
    for (int number = 0; number < layout.lineCount(); ++number) {
        const QTextLine line = layout.lineAt(number);
        for (const QGlyphRun& run : line.glyphRuns()) {
            for (qsizetype i = 0; i < run.glyphIndexes().size(); ++i) {
                const QPainterPath glyph = run.rawFont().pathForGlyph(run.glyphIndexes()[i]);
                // A space has no outline and gives no letter, but its neighbours' positions
                // already include its width.
                if (glyph.isEmpty())
                    continue;
                // The shape moves left by half and its place right by as much, so that a later
                // rotation turns the letter around its own middle.
                const double half = glyph.boundingRect().center().x();
                letters.push_back({glyph.translated(-half, 0), run.positions()[i] + QPointF(half, -middle), number,
                                   line.naturalTextWidth()});
            }
        }
    }
    return letters;
}

// With radius 3000, offset -90 and spacing 0, a first-line letter at x = 300 lies 0.1 radian past
// the top: it lands near (299.5, 15), turned by 0.1. Adding the radius puts the circle's top at y
// = 0. The place's y is not used, as the line number alone sets the height.
QTransform TmpUtils::ComputeTransformationMatrix(const Letter& letter, double lineHeight) const
{
    const double circle = radius() - lineHeight * letter.line;  // a further line lies on a smaller one
    const double angle = letter.place.x() / circle * (spacing() + 1) + angularOffset() * std::numbers::pi / 180;
    QTransform matrix;
    matrix.translate(circle * std::cos(angle), circle * std::sin(angle) + radius());
    matrix.rotateRadians(angle + std::numbers::pi / 2);
    return matrix;
}

// Scales the corners' heights by a factor that runs from the left side to the right across the
// widest line; a letter crossing the middle is first stretched to the tallest one's height. With
// width 200, height 40, left 0 and right 0.5, such a corner at x = 50 has share 0.75 and factor
// 0.625, and ends 12.5 from the middle.
QPainterPath TmpUtils::Squeeze(const Letter& letter, double height, double width) const
{
    const QPainterPath shape = letter.shape.translated(letter.place);
    const QRectF box = shape.boundingRect();
    const bool crossesMiddle = box.top() < 0 && box.bottom() > 0;  // a full stop does not
    const auto move = [&](const QPointF& corner) {
        const double share = std::clamp(0.5 + corner.x() / std::max(width, 0.01), 0.0, 1.0);
        const double factor = (1 - skewLeftAmount()) * (1 - share) + (1 - skewRightAmount()) * share;
        return QPointF(corner.x(), factor * (crossesMiddle ? std::copysign(height / 2, corner.y()) : corner.y()));
    };
    QTransform matrix;
    const QPolygonF squeezed{
        {move(box.topLeft()), move(box.topRight()), move(box.bottomRight()), move(box.bottomLeft())}};
    const QPolygonF corners{{box.topLeft(), box.topRight(), box.bottomRight(), box.bottomLeft()}};
    return QTransform::quadToQuad(corners, squeezed, matrix) ? matrix.map(shape) : QPainterPath();
}

void TmpUtils::UpdateByType()
{
    double lineHeight = 0;
    const std::vector<Letter> letters = LayOut(lineHeight);
    shape_ = QPainterPath();
    // Where neighbouring letters overlap, the odd-even rule would cut holes.
    shape_.setFillRule(Qt::WindingFill);
    const bool isFlat = text().isRightToLeft() || (effectType() == Curve && radius() <= 0);
    if (isFlat) {
        for (const Letter& letter : letters)
            shape_.addPath(letter.shape.translated(letter.place));
    } else if (effectType() == Skew) {
        double height = 0;
        double width = 0;
        for (const Letter& letter : letters) {
            height = std::max(height, letter.shape.boundingRect().height());
            width = std::max(width, letter.lineWidth);
        }
        for (const Letter& letter : letters)
            shape_.addPath(Squeeze(letter, height, width));
    } else {
        for (const Letter& letter : letters)
            shape_.addPath(ComputeTransformationMatrix(letter, lineHeight).map(letter.shape));
    }
    // The pen is as wide as the rim but centred on the letters' edge, so at 50 pixels it reaches 3
    // into the 6 added on each side.
    const double rim = font().pixelSize() * outlineShare;
    const QRectF box = shape_.boundingRect().adjusted(-rim, -rim, rim, rim);
    setImplicitSize(box.width(), box.height());
    update();
}

void TmpUtils::paint(QPainter* painter)
{
    const QRectF box = shape_.boundingRect();
    if (box.isEmpty())
        return;
    // A title too large for its item shrinks in proportion, 400 wide in 300 giving 0.75; a small
    // one is not enlarged.
    const double fit = std::min({1.0, width() / implicitWidth(), height() / implicitHeight()});
    painter->setRenderHint(QPainter::Antialiasing);
    painter->translate(boundingRect().center());
    painter->scale(fit, fit);
    painter->translate(-box.center());
    // The outline goes first, so that the fill covers its inner half.
    if (outline().alpha() > 0)
        painter->strokePath(
            shape_, QPen(outline(), font().pixelSize() * outlineShare, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter->fillPath(shape_, color());
}

}  // namespace Norvane::UI::Widgets

#include "moc_TmpUtils.cpp"
