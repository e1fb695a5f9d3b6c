#pragma once

#include "ui/core/Value.h"

#include <QPainterPath>
#include <QQuickPaintedItem>

namespace Norvane::UI::Widgets {

/// A title on an arc, or one that narrows to a side. Arabic letters hang together, so an Arabic title keeps its shape.
/// `ShapedTitle` draws it.
class TmpUtils : public QQuickPaintedItem {
    Q_OBJECT

public:
    enum EffecType { Curve, Skew };
    Q_ENUM(EffecType)

    NORVANE_SETTING(QString, text, UpdateText)
    NORVANE_SETTING(QFont, font, SetFont)
    NORVANE_SETTING(QColor, color, SetColor)
    NORVANE_SETTING(QColor, outline, SetOutline)
    NORVANE_SETTING(EffecType, effectType, SetEffectType)
    /// Of the arc's circle; the text's middle is its top.
    NORVANE_SETTING(double, radius, SetRadius)
    /// Where on the circle the middle lies, in degrees.
    NORVANE_SETTING(double, angularOffset, SetAngularOffset)
    /// How much farther than by themselves the letters stand from each other; 1 doubles the distances.
    NORVANE_SETTING(double, spacing, SetSpacing)
    /// How much lower the text is at either side: 0 leaves it, 1 flattens it.
    NORVANE_SETTING(double, skewLeftAmount, SetSkewLeftAmount)
    NORVANE_SETTING(double, skewRightAmount, SetSkewRightAmount)

public:
    explicit TmpUtils(QQuickItem* parent = nullptr);

    void paint(QPainter* painter) override;

    /// The text's outline as it is drawn, around the middle of the undistorted text.
    const QPainterPath& Shape() const { return shape_; }

private:
    struct Letter {
        QPainterPath shape;  ///< around its own middle on the base line
        QPointF place;       ///< of that point, from the text's middle
        int line = 0;
        double lineWidth = 0;
    };

    void UpdateByType();
    std::vector<Letter> LayOut(double& lineHeight) const;
    QTransform ComputeTransformationMatrix(const Letter& letter, double lineHeight) const;
    QPainterPath Squeeze(const Letter& letter, double height, double width) const;

    QPainterPath shape_;
};

}  // namespace Norvane::UI::Widgets
