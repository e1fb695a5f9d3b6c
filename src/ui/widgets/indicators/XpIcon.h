#pragma once

#include "ui/core/Widget.h"

namespace Norvane::UI::Widgets {

/// The sign of experience; it shines while an experience booster is on. `XpStar` draws it.
class XpIcon : public Widget {
    Q_OBJECT
    /// The turning glow and its sparks.
    NORVANE_VALUE(bool, isShining, SetIsShining)

public:
    using Widget::Widget;

    Q_INVOKABLE void Show()
    {
        setVisible(true);
        SetIsShining(true);
    }
    Q_INVOKABLE void Hide()
    {
        setVisible(false);
        SetIsShining(false);
    }
    /// The sign alone stays.
    Q_INVOKABLE void HideParticles() { SetIsShining(false); }
};

}  // namespace Norvane::UI::Widgets
