#include "screens/notifications/BannerQueue.h"

#include <algorithm>

namespace Norvane::UI::Notifications {

namespace {

bool IsDuel(const Banner& banner) { return std::holds_alternative<DuelInvite>(banner); }

}  // namespace

void BannerQueue::Add(Banner banner)
{
    const auto place = IsDuel(banner) ? std::find_if_not(waiting_.begin(), waiting_.end(), IsDuel) : waiting_.end();
    waiting_.insert(place, std::move(banner));
}

void BannerQueue::BringBackDeferred()
{
    const std::deque<Banner> later = std::exchange(waiting_, {});
    for (const auto& banners : {std::exchange(deferred_, {}), later}) {
        for (const Banner& banner : banners)
            Add(banner);
    }
}

std::optional<Banner> BannerQueue::Take()
{
    if (waiting_.empty())
        return {};
    const Banner next = std::move(waiting_.front());
    waiting_.pop_front();
    return next;
}

bool BannerQueue::Holds(Domain::Notifications::ClientNotificationType type) const
{
    const auto isIt = [type](const Banner& banner) {
        const auto* notice = std::get_if<Domain::Notifications::ClientNotificationType>(&banner);
        return notice && *notice == type;
    };
    return std::any_of(waiting_.begin(), waiting_.end(), isIt) || std::any_of(deferred_.begin(), deferred_.end(), isIt);
}

template <class Predicate>
void BannerQueue::Remove(Predicate predicate)
{
    std::erase_if(waiting_, predicate);
    std::erase_if(deferred_, predicate);
}

void BannerQueue::RemoveDuelsOf(const QString& inviter)
{
    Remove([&inviter](const Banner& banner) {
        const auto* duel = std::get_if<DuelInvite>(&banner);
        return duel && duel->args.profile.id == inviter;
    });
}

void BannerQueue::KeepOnlyDuels() { std::erase_if(waiting_, std::not_fn(IsDuel)); }

}  // namespace Norvane::UI::Notifications
