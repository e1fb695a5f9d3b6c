#pragma once

#include "base/reactive/Subject.h"
#include "ui/widgets/buttons/ButtonExt.h"

namespace Norvane::UI::Widgets {

/// One choice among several buttons. A click selects it; the screen takes the selection from the others.
/// `ChoiceButton` draws it.
class SelectableButton : public ButtonExt {
    Q_OBJECT
    NORVANE_SETTING(bool, isSelected, ChangeSelectedState)

public:
    using ButtonExt::ButtonExt;

    void Click() override;
    Base::Observable<SelectableButton*> OnSelect() const { return onSelect_; }

private:
    Base::Subject<SelectableButton*> onSelect_;
};

}  // namespace Norvane::UI::Widgets
