#pragma once

#include "domain/permissions/PermissionService.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Bonuses {

class RemindersOffer;

/// "Tell me when my bonus is ready", or whatever its label promises: it is gone once the device may do so. `NotifyMe`
/// draws it.
class NotifyMeView : public Widget {
    Q_OBJECT
    NORVANE_VALUE(bool, isNeeded, SetIsNeeded)
    NORVANE_VALUE(bool, isAsking, SetIsAsking)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void Ask() { Enable().Forget(); }

private:
    Base::Task<> Enable();

    std::shared_ptr<Domain::Permissions::PermissionService> permissions_;
    std::shared_ptr<RemindersOffer> reminders_;
};

}  // namespace Norvane::UI::Bonuses
