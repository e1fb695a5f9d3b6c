#pragma once

#include "ui/widgets/gated/ButtonExtVipRequired.h"

namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::Widgets {

/// A button for VIP players that is locked below a level. `LevelButton` draws it.
class ButtonExtVipAndLevelRequired : public ButtonExtVipRequired {
    Q_OBJECT
    NORVANE_VALUE(int, levelRequired, SetLevelRequired)
    NORVANE_VALUE(bool, isLocked, SetIsLocked)

public:
    explicit ButtonExtVipAndLevelRequired(QQuickItem* parent = nullptr) : ButtonExtVipRequired(parent)
    {
        SetLevelRequired(-1);
    }

    void Construct(Base::Scope& scope) override;

    /// Until then no level is asked for.
    void Init(int levelRequired);

private:
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> currentUserDataRepository_;
    Base::Disposable level_;
};

}  // namespace Norvane::UI::Widgets
