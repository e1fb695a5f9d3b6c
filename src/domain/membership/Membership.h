#pragma once

#include "base/json/OrderedMap.h"
#include "base/json/Record.h"

#include <QString>

namespace Norvane::Domain::Membership {

enum class MembershipTierId { FULL = 10, PREMIUM = 20 };
NORVANE_ENUM(MembershipTierId, {MembershipTierId::FULL, "FULL"}, {MembershipTierId::PREMIUM, "PREMIUM"})

struct MembershipTier {
    MembershipTierId id = MembershipTierId::FULL;
    qint64 expiresAt = 0;  ///< Unix seconds
    bool isCurrentActiveTier = false;
    NORVANE_RECORD(MembershipTier, id, expiresAt, isCurrentActiveTier)
};

/// A player's VIP membership: which tiers he holds. Only the full tier makes him a VIP.
struct Membership {
    Membership() = default;
    /// A membership known only by its end, such as another player's.
    Membership(const QString& memberId, qint64 end)
        : id(memberId), tiers{{MembershipTierId::FULL, {MembershipTierId::FULL, end, true}}}
    {
    }

    /// Unix seconds; 0 when there is none.
    qint64 GetExpireAt() const
    {
        const MembershipTier* full = tiers.Find(MembershipTierId::FULL);
        return full ? full->expiresAt : 0;
    }

    QString id;
    qint64 purchasedAt = 0;
    Base::OrderedMap<MembershipTierId, MembershipTier> tiers;
    NORVANE_RECORD(Membership, id, purchasedAt, tiers)
};

}  // namespace Norvane::Domain::Membership
