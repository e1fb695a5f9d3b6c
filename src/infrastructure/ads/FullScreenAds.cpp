/*
 * Keeps one kind of full-screen advertisement loaded and shows one at a time. Load asks all units
 * together; when the whole round fails, LoadLater tries again after a growing pause. Show returns
 * a task that Finish completes, whether the end comes from an event, from EndWhatIsLost or from
 * Stop.
 */
#include "infrastructure/ads/FullScreenAds.h"

#include <algorithm>

namespace Norvane::Infrastructure::Ads {

using Domain::Ads::AdEvent;

namespace {
constexpr Base::Milliseconds firstPause{5000};
constexpr Base::Milliseconds longestPause{300000};
}  // namespace

FullScreenAds::FullScreenAds(std::shared_ptr<Domain::Ads::IAdNetwork> network, std::shared_ptr<Base::Clock> clock,
                             const Domain::Ads::AdUnits::Pair& units)
    : network_(std::move(network)), clock_(std::move(clock)), pause_(firstPause)
{
    // Keeps the order of the units, which is also the order in which ReadyUnit prefers them.
    std::copy_if(units.begin(), units.end(), std::back_inserter(units_),
                 [](const QString& unit) { return !unit.isNull(); });
}

QString FullScreenAds::ReadyUnit() const
{
    const auto ready =
        std::find_if(units_.begin(), units_.end(), [this](const QString& unit) { return network_->IsReady(unit); });
    return ready == units_.end() ? QString() : *ready;
}

void FullScreenAds::Load()
{
    // A load by hand replaces the planned one, and the failures are counted afresh for this round.
    nextAttempt_.Dispose();
    failed_.clear();
    isAvailable_ = IsReady();
    if (isAvailable_.Value())
        return;
    for (const QString& unit : units_)
        network_->Load(unit);
}

void FullScreenAds::TryNow()
{
    pause_ = firstPause;
    // Without a planned attempt there is nothing to hurry; only the pause is shortened.
    if (nextAttempt_)
        Load();
}

void FullScreenAds::LoadLater()
{
    nextAttempt_ = clock_->After(pause_, [this] { Load(); });
    // The pauses double from 5 seconds up to 300.
    pause_ = std::min(pause_ * 2, longestPause);
}

Base::Task<FullScreenAds::End> FullScreenAds::Show(const QString& placementId)
{
    const QString unit = ReadyUnit();
    if (showing_ || unit.isNull())
        return Base::CompletedTask(End{false, false, QStringLiteral("no advertisement is ready")});
    showing_.emplace(Showing{unit});
    // Taken before the call below, because a failure inside it empties showing_ through Finish.
    const Base::Task<End> end = showing_->end.GetTask();
    network_->Show(unit, placementId);  // may fail before it returns
    return end;
}

void FullScreenAds::On(const AdEvent& event)
{
    if (std::find(units_.begin(), units_.end(), event.unit) == units_.end())
        return;
    const bool isShown = showing_ && showing_->unit == event.unit;
    switch (event.kind) {
    case AdEvent::Kind::Loaded:
        pause_ = firstPause;
        isAvailable_ = true;
        break;
    case AdEvent::Kind::LoadFailed: OnLoadFailed(event.unit); break;
    case AdEvent::Kind::Rewarded:
        if (isShown)
            showing_->isRewarded = true;
        break;
    case AdEvent::Kind::Hidden:
        if (isShown)
            Close();
        break;
    case AdEvent::Kind::DisplayFailed:
        if (!isShown)
            break;
        isAvailable_ = false;
        LoadLater();
        // Comes last, as whoever waits may react at once and should find the state settled.
        Finish({false, false, event.error});
        break;
    case AdEvent::Kind::Initialized:
    case AdEvent::Kind::RevenuePaid: break;
    }
}

void FullScreenAds::OnLoadFailed(const QString& unit)
{
    // A set, so a unit that fails twice counts once. With two units the first failure only waits
    // for the other.
    failed_.insert(unit);
    if (failed_.size() < units_.size() || IsReady())
        return;
    isAvailable_ = false;
    LoadLater();
}

void FullScreenAds::EndWhatIsLost()
{
    if (showing_ && !network_->IsOnScreen())
        Close();
}

void FullScreenAds::Close()
{
    // Read before Finish empties showing_; callers make sure that it is set.
    const bool isRewarded = showing_->isRewarded;
    Load();
    Finish({true, isRewarded});
}

void FullScreenAds::Finish(const End& end)
{
    // Emptied before the task is completed, otherwise a waiter that calls Show straight away would
    // be refused.
    const std::optional<Showing> showing = std::exchange(showing_, std::nullopt);
    if (showing)
        showing->end.TrySetResult(end);  // whoever waits may show the next one
}

void FullScreenAds::Stop()
{
    nextAttempt_.Dispose();
    pause_ = firstPause;
    isAvailable_ = false;
    Finish({});
}

}  // namespace Norvane::Infrastructure::Ads
