/*
 * Keeps one list of banners to take from and one that is held back until BringBackDeferred merges
 * it in. Duels form an unbroken run at the front of the waiting list: Add relies on that and keeps
 * it so, and removals keep the order.
 */
#include "screens/notifications/BannerQueue.h"

#include <algorithm>

namespace Norvane::UI::Notifications {

namespace {

bool IsDuel(const Banner& banner) { return std::holds_alternative<DuelInvite>(banner); }

auto IsDuelOf(const QString& inviter)
{
    return [inviter](const Banner& banner) {
        const auto* duel = std::get_if<DuelInvite>(&banner);
        return duel && duel->args.profile.id == inviter;
    };
}

}  // namespace

void BannerQueue::Add(Banner banner)
{
    // A duel goes behind the duels that already wait and before the rest: D1, N1 becomes D1, D2,
    // N1 when D2 is added.
    const auto place = IsDuel(banner) ? std::find_if_not(waiting_.begin(), waiting_.end(), IsDuel) : waiting_.end();
    waiting_.insert(place, std::move(banner));
}

bool BannerQueue::BringBackDeferred()
{
    if (deferred_.empty())
        return false;
    // Everything is added anew, the deferred first, so that duels still lead. With N1 deferred and
    // D2, N2 waiting, the result is D2, N1, N2.
    const std::deque<Banner> later = std::exchange(waiting_, {});
    for (const auto& banners : {std::exchange(deferred_, {}), later}) {
        for (const Banner& banner : banners)
            Add(banner);
    }
    return true;
}

std::optional<Banner> BannerQueue::Take()
{
    if (waiting_.empty())
        return {};
    const Banner next = std::move(waiting_.front());
    waiting_.pop_front();
    return next;
}

template <class Predicate>
bool BannerQueue::HoldsAny(Predicate predicate) const
{
    return std::any_of(waiting_.begin(), waiting_.end(), predicate) ||
           std::any_of(deferred_.begin(), deferred_.end(), predicate);
}

bool BannerQueue::Holds(Domain::Notifications::ClientNotificationType type) const
{
    return HoldsAny([type](const Banner& banner) {
        const auto* notice = std::get_if<Domain::Notifications::ClientNotificationType>(&banner);
        return notice && *notice == type;
    });
}

bool BannerQueue::HoldsDuelOf(const QString& inviter) const { return HoldsAny(IsDuelOf(inviter)); }

void BannerQueue::RemoveDuelsOf(const QString& inviter)
{
    std::erase_if(waiting_, IsDuelOf(inviter));
    std::erase_if(deferred_, IsDuelOf(inviter));
}

// Deferred banners are left alone and can still come back later.
void BannerQueue::KeepOnlyDuels() { std::erase_if(waiting_, std::not_fn(IsDuel)); }

void BannerQueue::RemoveCashback()
{
    std::erase_if(waiting_, [](const Banner& banner) {
        const auto* notice = std::get_if<Domain::Notifications::Notification>(&banner);
        return notice && notice->notificationType == Domain::Notifications::NotificationType::CashbackReady;
    });
}

}  // namespace Norvane::UI::Notifications
