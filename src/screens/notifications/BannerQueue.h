#pragma once

#include "domain/matchmaking/InviteReceivedArgs.h"
#include "domain/notifications/EndingSoon.h"
#include "domain/notifications/Notification.h"

#include <deque>
#include <variant>

namespace Norvane::UI::Notifications {

struct DuelInvite {
    Domain::Matchmaking::InviteReceivedArgs args;
    qint64 arrivedAt = 0;  ///< Unix seconds of the server
};

/// What a banner is about.
using Banner =
    std::variant<Domain::Notifications::Notification, DuelInvite, Domain::Notifications::ClientNotificationType>;

/// The banners that are to come. Duels go before all others.
class BannerQueue {
public:
    void Add(Banner banner);
    /// Until the match is over.
    void Defer(Banner banner) { deferred_.push_back(std::move(banner)); }
    /// Whether there were any.
    bool BringBackDeferred();

    std::optional<Banner> Take();

    bool Holds(Domain::Notifications::ClientNotificationType type) const;
    bool HoldsDuelOf(const QString& inviter) const;
    /// Those that wait; his newest counts.
    void RemoveDuelsOf(const QString& inviter);
    void KeepOnlyDuels();
    /// He has been at the bank: it may be empty when the next banner comes.
    void RemoveCashback();

private:
    template <class Predicate>
    bool HoldsAny(Predicate predicate) const;

    std::deque<Banner> waiting_;
    std::deque<Banner> deferred_;
};

}  // namespace Norvane::UI::Notifications
