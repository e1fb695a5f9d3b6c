#pragma once

#include <QString>

namespace Norvane::Domain::Bonuses {

/// The piggy bank: it fills while the player plays, and is emptied at once. Times are Unix seconds on the server's
/// clock, and `now` is that clock's time.
struct Cashback {
    bool isReady = false;  ///< it can be broken now
    int accumulatedAmount = 0;
    int maxAccumulatedAmount = 0;
    qint64 nextBonusAt = 0;               ///< the end of the cycle
    qint64 tierLevelChangeAt = 0;         ///< the end of the early days, which pay more; 0 for none
    qint64 timeToNextBonus = 0;           ///< the end of the pause after it was emptied; 0 for none
    qint64 purchaseCooldownStartsAt = 0;  ///< the cycle's last hours, in which nothing more comes in; 0 for none
    qint64 decayNotificationAt = 0;
    QString multiplier;  ///< the share that comes back, such as "0.1"

    /// How much earlier than the server the client lets a time be over.
    static constexpr qint64 tolerance = 5;

    bool IsFull() const { return accumulatedAmount >= maxAccumulatedAmount; }
    bool IsEmpty() const { return accumulatedAmount == 0; }
    bool IsOnCooldown(qint64 now) const { return timeToNextBonus != 0 && now + tolerance < timeToNextBonus; }
    bool IsExpired(qint64 now) const { return nextBonusAt < now + tolerance; }
    bool IsDecayExpired(qint64 now) const { return tierLevelChangeAt == 0 || tierLevelChangeAt < now + tolerance; }
    bool IsPurchaseCooldownExpired(qint64 now) const
    {
        return timeToNextBonus != 0 && purchaseCooldownStartsAt != 0 && purchaseCooldownStartsAt < now + tolerance;
    }
    bool IsBetweenBonusTimestamps(qint64 now) const
    {
        return purchaseCooldownStartsAt != 0 && purchaseCooldownStartsAt <= now && now <= nextBonusAt;
    }
    bool IsConsumable(qint64 now) const
    {
        return IsFull() && !IsOnCooldown(now) && !isReady && !IsPurchaseCooldownExpired(now);
    }
    bool ShouldShowBadge(qint64 now) const { return IsFull() && !IsOnCooldown(now); }
};

}  // namespace Norvane::Domain::Bonuses
