/*
 * Acts as an ad network with a single rewarded unit, whose film the game draws itself. A film is
 * ready from the start and Show uses it up; End then reports Rewarded if it was seen, and Hidden
 * in either case. The next one needs a call of Load, which waits four seconds before it tells
 * Loaded.
 */
#include "screens/advertisements/HouseAdNetwork.h"

#include "screens/advertisements/HouseFilmView.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI::Advertisements {

using Domain::Ads::AdEvent;

namespace {
constexpr Base::Milliseconds untilNextFilm{4000};
}

HouseAdNetwork::HouseAdNetwork(Base::Scope& scope, std::shared_ptr<QmlHost> host, std::shared_ptr<Base::Clock> clock)
    : scope_(scope), host_(std::move(host)), clock_(std::move(clock))
{
    units_.rewardedVideo = {QString(), QStringLiteral("house film")};
}

void HouseAdNetwork::Tell(AdEvent::Kind kind) const
{
    AdEvent event;
    event.kind = kind;
    event.unit = units_.rewardedVideo[1];
    events_.OnNext(event);
}

void HouseAdNetwork::Initialize(const QString&, const std::vector<QString>&) { Tell(AdEvent::Kind::Initialized); }

void HouseAdNetwork::Load(const QString&)
{
    if (isFilmReady_ || rewinding_)
        return;
    rewinding_ = clock_->After(untilNextFilm, [this] {
        // Empties the handle that Load tests, so that a later wait can start.
        rewinding_.Dispose();
        isFilmReady_ = true;
        Tell(AdEvent::Kind::Loaded);
    });
}

bool HouseAdNetwork::IsReady(const QString& unit) const { return isFilmReady_ && unit == units_.rewardedVideo[1]; }

void HouseAdNetwork::Show(const QString&, const QString&)
{
    isFilmReady_ = false;
    film_ = host_->Create<HouseFilmView>(QStringLiteral("HouseFilm"), scope_, host_->Root().LayerItem(Layer::Popups));
    filmEnd_ = film_->OnEnd().SafeSubscribe([this](bool isSeen) { End(isSeen); });
}

void HouseAdNetwork::End(bool isSeen)
{
    // Cleared before the events go out, so that a listener who asks IsOnScreen hears no.
    film_ = nullptr;
    if (isSeen)
        Tell(AdEvent::Kind::Rewarded);
    Tell(AdEvent::Kind::Hidden);
}

}  // namespace Norvane::UI::Advertisements
