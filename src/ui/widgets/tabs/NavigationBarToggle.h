#pragma once

#include "ui/widgets/badge/Badge.h"
#include "ui/widgets/buttons/ButtonExt.h"

namespace Norvane::UI::Widgets {

enum class NavigationBarToggleState { SELECTED, UNSELECTED };

/// The bar's tabs, from left to right.
enum class NavigationBarTabType { Events, Challenges, Home, Social, Leaderboards };

/// One tab of the bar at the screen's foot: it rises when it is selected. `NavigationTab` draws it.
class NavigationBarToggle : public ButtonExt {
    Q_OBJECT
    NORVANE_VALUE(bool, isSelected, SetIsSelected)
    NORVANE_VALUE(bool, isAnimated, EnableAnimation)
    NORVANE_SETTING(Norvane::UI::Widgets::Badge*, badge, SetBadge)

public:
    using ButtonExt::ButtonExt;

    void SetState(NavigationBarToggleState state) { SetIsSelected(state == NavigationBarToggleState::SELECTED); }
    void ShowBadge(const QString& message)
    {
        if (badge())
            badge()->Show(message);
    }
    void HideBadge()
    {
        if (badge())
            badge()->Hide();
    }
};

}  // namespace Norvane::UI::Widgets
