#pragma once

#include "base/reactive/Subject.h"
#include "base/tween/Tweens.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Widgets {

/// A bubble that explains a thing on the screen and points at it. A tap anywhere sends it away for good.
/// `TooltipBubble` draws it.
class Tooltip : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, title, SetTitle)
    NORVANE_VALUE(QString, message, SetMessage)
    /// The point it is about, on the canvas.
    NORVANE_VALUE(QPointF, position, SetPosition)
    /// A long text goes on in further lines instead of making the bubble broader.
    NORVANE_VALUE(bool, isWidthLimited, SetIsWidthLimited)
    NORVANE_VALUE(double, bubbleScale, SetBubbleScale)
    NORVANE_VALUE(bool, isHiding, SetIsHiding)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void Show(const QPointF& position, const QString& message, const QString& title);
    void Hide();
    Q_INVOKABLE void DisablerClicked() { Hide(); }

    /// When it begins to go.
    Base::Observable<Base::Unit> OnHide() const { return onHide_; }

private:
    Base::Tween ScaleTo(double scale, double seconds);

    std::shared_ptr<Base::Tweens> tweens_;
    Base::Sequence pop_;
    Base::Subject<> onHide_;
};

}  // namespace Norvane::UI::Widgets
