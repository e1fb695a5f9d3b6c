#pragma once

#include "base/task/Task.h"

namespace Norvane::Domain::Membership {

/// How the signed-in player pays for his membership.
class IMembershipPayment {
public:
    virtual ~IMembershipPayment() = default;
    /// Asks the server whether a subscription goes on paying for it. One that was canceled, or whose payment is held
    /// up, does not; nor is there one for what was bought once.
    virtual Base::Task<bool> RenewsByItself() = 0;
};

}  // namespace Norvane::Domain::Membership
