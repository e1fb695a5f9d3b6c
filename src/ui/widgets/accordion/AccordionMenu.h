#pragma once

#include "base/tween/Tweens.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Widgets {

/// A section of a list that opens and closes by itself. Its height follows from how far it is open, so the list around
/// it always fits. `AccordionSection` draws it.
class AccordionMenu : public Widget {
    Q_OBJECT
    NORVANE_VALUE(bool, isOpen, SetIsOpen)
    /// From 0 to 1.
    NORVANE_VALUE(double, openness, SetOpenness)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void OnTileClick();
    void OpenTile() { Turn(true); }
    void CloseTile() { Turn(false); }

private:
    void Turn(bool toOpen);

    std::shared_ptr<Base::Tweens> tweens_;
    Base::Tween turning_;
};

}  // namespace Norvane::UI::Widgets
