#pragma once

#include "support/PopupServices.h"

#include <functional>

namespace Norvane::UI {

/// One popup in one of its states.
struct PopupPage {
    QString name;
    std::function<void(Popups::NotificationService& popups, Base::Scope& scope)> show;
};

std::vector<PopupPage> PopupPages();

}  // namespace Norvane::UI
