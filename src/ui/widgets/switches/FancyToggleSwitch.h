#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "base/time/Clock.h"
#include "ui/widgets/buttons/ButtonExt.h"

namespace Norvane::UI::Widgets {

/// A switch whose knob slides to the other side with every tap. New screens take a TabSelector instead.
/// `SlidingSwitch` draws it.
class FancyToggleSwitch : public ButtonExt {
    Q_OBJECT

public:
    enum FancyToggleSwitchState { Left, Right };
    Q_ENUM(FancyToggleSwitchState)

private:
    NORVANE_SETTING(Norvane::UI::Widgets::FancyToggleSwitch::FancyToggleSwitchState, switchState, SetSwitchState)
    NORVANE_SETTING(double, animationDurationSeconds, SetAnimationDurationSeconds)
    /// From the middle to where the knob stands on either side.
    NORVANE_SETTING(double, offset, SetOffset)
    /// A tap has moved it: the change is shown, and until it has settled there is no other.
    NORVANE_VALUE(bool, isSwitching, SetIsSwitching)

public:
    explicit FancyToggleSwitch(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;
    void Click() override;

    const Base::ReactiveProperty<FancyToggleSwitchState>& State() const { return state_; }

private:
    std::shared_ptr<Base::Clock> clock_;
    Base::Disposable settling_;
    Base::ReactiveProperty<FancyToggleSwitchState> state_{Left};
};

}  // namespace Norvane::UI::Widgets
