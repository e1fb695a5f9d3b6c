#pragma once

#include "ui/widgets/buttons/ButtonExt.h"

namespace Norvane::UI::Widgets {

/// A way to sign in: large and raised where it is the preferred one, flat otherwise. `LoginButton` draws it.
class PreferredLoginButton : public ButtonExt {
    Q_OBJECT
    NORVANE_SETTING(bool, isPreferred, SetPreferredButton)

public:
    using ButtonExt::ButtonExt;
};

}  // namespace Norvane::UI::Widgets
