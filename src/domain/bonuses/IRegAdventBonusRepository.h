#pragma once

#include "base/json/Record.h"
#include "base/reactive/Observable.h"

namespace Norvane::Domain::Bonuses {

struct RegAdventBonusModel {
    bool isReady = false;
    int daysCollected = 0;
    int totalDays = 0;
    qint64 expiresAt = 0;  ///< Unix seconds
    NORVANE_RECORD(RegAdventBonusModel, isReady, daysCollected, totalDays, expiresAt)
};

/// The calendar of a new player's first days.
struct RegAdventBonus {
    bool isActive = false;
    std::optional<RegAdventBonusModel> model;
    NORVANE_RECORD(RegAdventBonus, isActive, model)
};

class IRegAdventBonusRepository {
public:
    virtual ~IRegAdventBonusRepository() = default;
    /// With `force` it is fetched anew.
    virtual Base::Observable<RegAdventBonus> GetRegAdventBonus(bool force) = 0;
    virtual bool IsBonusClaimable() const = 0;
};

}  // namespace Norvane::Domain::Bonuses
