#pragma once

#include "base/tween/Tweens.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Widgets {

/// Keeps what stands at the screen's foot above the keyboard: a panel moves up by `lift`.
class KeyboardDetectionUtil : public Widget {
    Q_OBJECT
    /// How much of the keyboard's height the panel need not make way for.
    NORVANE_SETTING(double, mobileInputBarOffset, SetMobileInputBarOffset)
    NORVANE_VALUE(double, lift, SetLift)

public:
    explicit KeyboardDetectionUtil(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// As the device tells it; 0 when there is no keyboard.
    void OnKeyboardHeight(double height);

private:
    void UpdateHeight();

    std::shared_ptr<Base::Tweens> tweens_;
    double keyboardHeight_ = 0;
    Base::Disposable timer_;
    Base::Tween moving_;
};

}  // namespace Norvane::UI::Widgets
