#pragma once

#include "base/tween/Tweens.h"
#include "ui/core/Widget.h"

#include <map>

namespace Norvane::UI::Widgets {

/// A button that unfolds a small panel of further buttons. They slide in one after the other, and a tap on one of them
/// or beside the panel closes it. What they do is the screen's business. `MenuButton` draws it.
class DropdownButton : public Widget {
    Q_OBJECT
    /// The screen decides which of the buttons show; they do not slide then.
    NORVANE_SETTING(bool, overrideButtonsStates, SetOverrideButtonsStates)
    /// The item that holds the panel's buttons.
    NORVANE_SETTING(QQuickItem*, panel, SetPanel)
    NORVANE_VALUE(bool, isOpened, SetIsOpened)
    /// How far the panel has unfolded, from 0 to 1.
    NORVANE_VALUE(double, openness, SetOpenness)
    /// The panel is there, opening, open or closing.
    NORVANE_VALUE(bool, isPanelShown, SetIsPanelShown)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void ShowOrHide();
    Q_INVOKABLE void Close();
    Q_INVOKABLE void CloseAtOnce();

protected:
    void itemChange(ItemChange change, const ItemChangeData& data) override;

private:
    void Open();
    Base::Tween Unfold(double openness);

    std::shared_ptr<Base::Tweens> tweens_;
    Base::Sequence sequence_;
    std::map<const QQuickItem*, double> buttonsInitialX_;
};

}  // namespace Norvane::UI::Widgets
