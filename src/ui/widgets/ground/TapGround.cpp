/*
 * Measures how long the ground has been in view and reports a tap only if it began late enough.
 */
#include "ui/widgets/ground/TapGround.h"

#include "base/injection/Scope.h"
#include "ui/core/PairOfTaps.h"

namespace Norvane::UI::Widgets {

TapGround::TapGround(QQuickItem* parent) : Widget(parent) { setAcceptedMouseButtons(Qt::LeftButton); }

void TapGround::Construct(Base::Scope& scope)
{
    clock_ = scope.Resolve<Base::Clock>();
    Appear();
}

void TapGround::Appear() { appearedAt_ = clock_->Now(); }

// Decided at the press: one that comes too early stays void however long it is held.
void TapGround::mousePressEvent(QMouseEvent*) { isMeant_ = clock_->Now() - appearedAt_ >= pairOfTaps; }

void TapGround::mouseReleaseEvent(QMouseEvent* event)
{
    // Sliding off before letting go cancels the tap.
    if (isMeant_ && contains(event->position()))
        Q_EMIT tapped();
}

void TapGround::itemChange(ItemChange change, const ItemChangeData& data)
{
    Widget::itemChange(change, data);
    // Visibility can change before `Construct` has set the clock.
    if (change == ItemVisibleHasChanged && data.boolValue && clock_)
        Appear();
}

}  // namespace Norvane::UI::Widgets

#include "moc_TapGround.cpp"
