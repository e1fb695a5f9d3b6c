/*
 * Lines up bubbles by weight and publishes one at a time through shown_. An added type that was
 * not consumed joins queue_, and after a moment Choose copies the front into current_, which
 * Publish passes on after its delay. Consuming takes the type out of the queue, empties the bubble
 * at once and publishes the next. Being chosen does not remove a type from the queue.
 */
#include "application/notifications/TooltipNotificationService.h"

#include "domain/persistentdata/TooltipNotificationsPersistentRepository.h"

#include <algorithm>

namespace Norvane::Application::Notifications {

using namespace std::chrono_literals;
using Domain::Notifications::TooltipNotificationType;

namespace {

constexpr Base::Milliseconds moment = 2s;
constexpr Base::Milliseconds pauseBetweenBubbles = 20s;

// The part of the id before the first dash: "abc-17" gives "abc", and an id without a dash comes
// back whole.
QString KindOf(const TooltipNotificationType& type) { return type.id.section(QLatin1Char('-'), 0, 0); }

auto Weighs(int weight)
{
    return [weight](const TooltipNotificationType& other) { return other.weight == weight; };
}

}  // namespace

TooltipNotificationService::TooltipNotificationService(
    std::shared_ptr<Domain::PersistentData::TooltipNotificationsPersistentRepository> consumed,
    std::shared_ptr<Base::Clock> clock)
    : consumed_(std::move(consumed)), clock_(std::move(clock))
{
}

bool TooltipNotificationService::IsConsumed(const QString& id) const
{
    const auto& ids = consumed_->Data().ConsumedTooltipNotifications.Value();
    return std::find(ids.begin(), ids.end(), id) != ids.end();
}

void TooltipNotificationService::AddNotification(const Type& type)
{
    if (IsConsumed(type.id))
        return;
    const bool isTournament = KindOf(type) == KindOf(Type::ACTIVE_TOURNAMENT({}));
    if (isTournament)
        std::erase_if(queue_, Weighs(type.weight));  // the newest one counts
    // Outside tournaments the type that came first keeps its weight's place, and a later one of
    // equal weight is dropped.
    if (std::none_of(queue_.begin(), queue_.end(), Weighs(type.weight))) {
        // Inserting before the first lighter one keeps the order falling: 2 put into 5, 3, 1 gives
        // 5, 3, 2, 1.
        const auto lighter = std::find_if(queue_.begin(), queue_.end(),
                                          [&type](const Type& other) { return other.weight < type.weight; });
        queue_.insert(lighter, type);
    }
    collecting_ = clock_->After(moment, [this] { Choose(); });
}

void TooltipNotificationService::Choose()
{
    if (current_ || queue_.empty())
        return;
    current_ = queue_.front();
    Publish();
}

void TooltipNotificationService::Publish()
{
    pause_ = clock_->After(isFirst_ ? 0ms : pauseBetweenBubbles, [this] {
        // The first turn is used up when a real bubble goes out; publishing nothing leaves it
        // open. current_ is read when the timer fires, not when it is set.
        isFirst_ = isFirst_ && !current_;
        shown_.OnNext(current_);
    });
}

void TooltipNotificationService::ConsumeNotification(const Type& type, bool persist)
{
    // Remembered before the queue is looked at, so a type that is not queued can be consumed for
    // good too.
    if (persist && !IsConsumed(type.id)) {
        auto ids = consumed_->Data().ConsumedTooltipNotifications.Value();
        ids.push_back(type.id);
        consumed_->Data().ConsumedTooltipNotifications = std::move(ids);
    }
    if (std::erase_if(queue_, Weighs(type.weight)) == 0)
        return;
    // Another kind is on display, so the queue gets shorter but the bubble stays.
    if (current_ && KindOf(*current_) != KindOf(type))
        return;
    current_ = queue_.empty() ? std::nullopt : std::optional(queue_.front());
    shown_.OnNext({});
    Publish();
}

void TooltipNotificationService::ClearNotifications()
{
    // isFirst_ and the consumed ids are kept: once a bubble has been out, the next one after a
    // clear still waits the full pause.
    queue_.clear();
    current_.reset();
    collecting_.Dispose();
    pause_.Dispose();
    shown_.OnNext({});
}

}  // namespace Norvane::Application::Notifications
