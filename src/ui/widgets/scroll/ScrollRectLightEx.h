#pragma once

#include "base/reactive/Subject.h"
#include "ui/widgets/scroll/ScrollRectEx.h"

namespace Norvane::UI::Widgets {

/// A vertical scroller without springs: it stops dead at its ends, and glides on in whole units that get fewer with
/// every frame.
class ScrollRectLightEx : public ScrollRectEx {
    Q_OBJECT

public:
    using ScrollRectEx::ScrollRectEx;

    /// Whenever the content has been placed, at the same place too.
    Base::Observable<Base::Unit> OnValueChanged() const { return onValueChanged_; }

protected:
    bool OnPress(const QPointF& position) override;
    void OnBeginDrag(const QPointF& position) override;
    void OnDrag(const QPointF& position) override;
    void OnEndDrag(const QPointF& position) override;
    void Wheel(const QPointF& movement) override;

private:
    void OffsetContent(double givenOffset);
    void Glide();

    double lastY_ = 0;
    std::deque<double> offsets_;  ///< the latest steps
    double velocity_ = 0;         ///< units per frame
    Base::Disposable gliding_;
    Base::Subject<> onValueChanged_;
};

}  // namespace Norvane::UI::Widgets
