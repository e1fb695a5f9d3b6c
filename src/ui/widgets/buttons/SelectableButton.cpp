/*
 * Selects the button first, then clicks it and tells the subscribers of OnSelect.
 */
#include "ui/widgets/buttons/SelectableButton.h"

namespace Norvane::UI::Widgets {

void SelectableButton::Click()
{
    // The base class checks this too, but by then the button would already be selected.
    if (!isOn())
        return;
    ChangeSelectedState(true);
    ButtonExt::Click();
    onSelect_.OnNext(this);
}

}  // namespace Norvane::UI::Widgets

#include "moc_SelectableButton.cpp"
