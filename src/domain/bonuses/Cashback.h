#pragma once

#include "base/json/Record.h"

#include <QString>

namespace Norvane::Domain::Bonuses {

/// The piggy bank: it fills with what the player spends. Times are Unix seconds.
struct Cashback {
    bool isReady = false;
    qint64 nextBonusAt = 0;
    qint64 timeToNextBonus = 0;  ///< the end of the pause after it was emptied; 0 for none
    qint64 decayNotificationAt = 0;
    int accumulatedAmount = 0;
    int maxAccumulatedAmount = 0;
    NORVANE_RECORD(Cashback, isReady, nextBonusAt, timeToNextBonus, decayNotificationAt, accumulatedAmount,
                   maxAccumulatedAmount)

    /// How much earlier than the server the client lets a time be over.
    static constexpr qint64 tolerance = 5;

    bool IsFull() const { return accumulatedAmount >= maxAccumulatedAmount; }
    bool IsOnCooldown(qint64 now) const { return timeToNextBonus > 0 && now + tolerance < timeToNextBonus; }
    bool IsExpired(qint64 now) const { return nextBonusAt < now + tolerance; }
    bool IsConsumable(qint64 now) const { return IsFull() && !IsOnCooldown(now) && !isReady && !IsExpired(now); }
    bool ShouldShowBadge(qint64 now) const { return IsFull() && !IsOnCooldown(now); }
};

}  // namespace Norvane::Domain::Bonuses
