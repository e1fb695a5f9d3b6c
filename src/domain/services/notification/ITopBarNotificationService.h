#pragma once

#include "base/task/Task.h"

namespace Norvane::Domain::Services::NotificationService {

/// The banners that come down from the screen's upper edge.
class ITopBarNotificationService {
public:
    virtual ~ITopBarNotificationService() = default;
    /// The banner on the screen is a duel invitation that the player is just accepting.
    virtual bool DuelAcceptInProgress() const = 0;
    /// Whether his seat there is still free; true when he accepts none. To be asked before he gives up a match for it.
    virtual Base::Task<bool> IsDuelStillOn() = 0;
};

}  // namespace Norvane::Domain::Services::NotificationService
