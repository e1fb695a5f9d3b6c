/*
 * A tap flips the flag at once, and a 0.3-second tween then carries the openness to 1 or 0.
 */
#include "ui/widgets/accordion/AccordionMenu.h"

#include "base/injection/Scope.h"

namespace Norvane::UI::Widgets {

void AccordionMenu::Construct(Base::Scope& scope) { tweens_ = scope.Resolve<Base::Tweens>(); }

void AccordionMenu::OnTileClick() { Turn(!isOpen()); }

void AccordionMenu::Turn(bool toOpen)
{
    SetIsOpen(toOpen);
    // The earlier tween has to end first, or two would write the openness at once.
    turning_.Kill();
    turning_ =
        tweens_
            ->To([this] { return openness(); }, [this](double value) { SetOpenness(value); }, toOpen ? 1.0 : 0.0, 0.3)
            .BindTo(*this);
}

}  // namespace Norvane::UI::Widgets

#include "moc_AccordionMenu.cpp"
