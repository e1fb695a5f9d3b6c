#pragma once

#include "base/task/Task.h"

namespace Norvane::Domain::DeepLink {

/// Keeps the last link that has opened the game until the player can follow it.
class IDeepLinkService {
public:
    virtual ~IDeepLinkService() = default;
    virtual bool HasPendingLink() const = 0;
    /// False for the link of a password mail.
    virtual bool IsLoginRequired() const = 0;
    /// False for what opens over the screen that is there.
    virtual bool LeadsToScreen() const = 0;
    /// Leads there, once; answers whether the player has arrived. Never fails.
    virtual Base::Task<bool> Follow() = 0;
};

}  // namespace Norvane::Domain::DeepLink
