#pragma once

#include "base/json/Record.h"
#include "base/reactive/Observable.h"
#include "domain/generic/reward/Reward.h"

namespace Norvane::Domain::Bonuses {

/// A present from the house.
struct AdminBonus {
    bool isActive = false;
    bool isReady = false;
    Generic::Reward::Reward reward;
    NORVANE_RECORD(AdminBonus, isActive, isReady, reward)
};

class IAdminBonusRepository {
public:
    virtual ~IAdminBonusRepository() = default;
    virtual Base::Observable<AdminBonus> GetAdminBonus() = 0;
};

}  // namespace Norvane::Domain::Bonuses
