#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Widgets {

/// A choice between two things that stand side by side. A switch of some screen may have a sound and consequences of
/// its own. `PairSwitch` draws it.
class BasicSwitch : public Widget {
    Q_OBJECT

public:
    enum SwitchState { LEFT, RIGHT };
    Q_ENUM(SwitchState)

private:
    NORVANE_SETTING(Norvane::UI::Widgets::BasicSwitch::SwitchState, currentState, SetCurrentState)

public:
    explicit BasicSwitch(QQuickItem* parent = nullptr);

    Q_INVOKABLE void OnLeftOptionSelect() { Select(LEFT); }
    Q_INVOKABLE void OnRightOptionSelect() { Select(RIGHT); }

    /// The state at once, then every change.
    Base::Observable<SwitchState> OnSwitch() const { return onSwitch_; }

protected:
    virtual void AfterStateChage() {}
    virtual void PlaySwitchSound() {}

private:
    void Select(SwitchState state);

    Base::BehaviorSubject<SwitchState> onSwitch_{LEFT};
};

}  // namespace Norvane::UI::Widgets
