/*
 * Passes a changed state to the subclass hook first and then to subscribers, however it was set,
 * while the sound belongs to Select alone.
 */
#include "ui/widgets/switches/BasicSwitch.h"

namespace Norvane::UI::Widgets {

BasicSwitch::BasicSwitch(QQuickItem* parent) : Widget(parent)
{
    connect(this, &BasicSwitch::currentStateChanged, this, [this] {
        AfterStateChage();
        onSwitch_.OnNext(currentState());
    });
}

void BasicSwitch::Select(SwitchState state)
{
    if (state == currentState())
        return;
    PlaySwitchSound();
    SetCurrentState(state);
}

}  // namespace Norvane::UI::Widgets

#include "moc_BasicSwitch.cpp"
