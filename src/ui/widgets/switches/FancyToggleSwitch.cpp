/*
 * Flips between two sides on a click and ignores further clicks until a timer clears the switching
 * flag. The observable state follows the property, so changes made without a click reach it too.
 */
#include "ui/widgets/switches/FancyToggleSwitch.h"

#include "base/injection/Scope.h"

namespace Norvane::UI::Widgets {

FancyToggleSwitch::FancyToggleSwitch(QQuickItem* parent) : ButtonExt(parent)
{
    SetAnimationDurationSeconds(0.4);
    SetOffset(260);
    connect(this, &FancyToggleSwitch::switchStateChanged, this, [this] { state_ = switchState(); });
}

void FancyToggleSwitch::Construct(Base::Scope& scope)
{
    ButtonExt::Construct(scope);
    clock_ = scope.Resolve<Base::Clock>();
}

void FancyToggleSwitch::Click()
{
    if (isSwitching())
        return;
    ButtonExt::Click();
    SetIsSwitching(true);
    // Twice the animation's length: 0.4 seconds block clicks for 800 ms.
    settling_ = clock_->After(Base::Milliseconds(qRound64(2000 * animationDurationSeconds())),
                              [this] { SetIsSwitching(false); });
    SetSwitchState(switchState() == Left ? Right : Left);
}

}  // namespace Norvane::UI::Widgets

#include "moc_FancyToggleSwitch.cpp"
