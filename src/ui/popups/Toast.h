#pragma once

#include "base/reactive/Subject.h"
#include "base/tween/Tweens.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Popups {

/// A short message that slides in from the side, stays three seconds and slides out; a tap sends it off early.
/// `ToastStrip` draws it.
class Toast : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, message, SetMessage)
    NORVANE_VALUE(QString, icon, SetIcon)
    /// How far to the right of its place it is.
    NORVANE_VALUE(double, offset, SetOffset)

public:
    explicit Toast(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    void Show();
    Q_INVOKABLE void Hide();
    /// Once, when it has left the screen.
    Base::Observable<Base::Unit> OnDestroyed() const { return onDestroyed_; }

private:
    Base::Tween Slide(double end);

    std::shared_ptr<Base::Tweens> tweens_;
    Base::Disposable stay_;
    bool isLeaving_ = false;
    Base::Subject<> onDestroyed_;
};

}  // namespace Norvane::UI::Popups
