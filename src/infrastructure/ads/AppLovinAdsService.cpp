/*
 * Runs advertisements for one signed-in player at a time. Init waits for the flags and starts the
 * network, whose answer sets isInitialized_ and begins the loading. All later events enter through
 * On, which reports revenue, drives the banner and feeds both FullScreenAds. Clear closes the
 * session, and a new Init must follow before anything can be shown again.
 */
#include "infrastructure/ads/AppLovinAdsService.h"

#include "base/log/Log.h"
#include "domain/ads/RewardedVideoExceptions.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/utils/AppVersion.h"
#include "infrastructure/ads/AdFlags.h"
#include "infrastructure/analytics/AppsflyerAttributionService.h"

#include <QCoreApplication>

namespace Norvane::Infrastructure::Ads {

using Domain::Ads::AdEvent;

namespace {

const QString tag = QStringLiteral("<color=#FFC300>[AppLovinAdsService]</color>");
/// The network has that long to tell of an end after the player has come back to the game.
constexpr Base::Milliseconds untilLost{3000};

}  // namespace

// The network and the clock are copied rather than moved, because both FullScreenAds are still
// built from the parameters.
AppLovinAdsService::AppLovinAdsService(std::shared_ptr<Domain::Ads::IAdNetwork> network, std::shared_ptr<AdFlags> flags,
                                       std::shared_ptr<Domain::Services::AppLifecycleService> lifecycle,
                                       std::shared_ptr<Base::Clock> clock,
                                       std::shared_ptr<Analytics::AppsflyerAttributionService> attribution,
                                       std::shared_ptr<Domain::Analytics::IFirebaseAnalyticsRepository> firebase)
    : network_(network),
      flags_(std::move(flags)),
      clock_(clock),
      attribution_(std::move(attribution)),
      firebase_(std::move(firebase)),
      interstitials_(network, clock, network->Units().interstitial),
      rewardedVideos_(network, clock, network->Units().rewardedVideo)
{
    Own(network_->Events().SafeSubscribe([this](const AdEvent& event) { On(event); }));
    Own(lifecycle->OnPause().SafeSubscribe([this](bool isPaused) {
        // Each change of state drops the running timer, so leaving again within the three seconds
        // starts the wait afresh at the next return. Without this timer an end that the network
        // never tells would leave MayShow false for the rest of the session.
        patience_.Dispose();
        if (!isPaused)
            patience_ = clock_->After(untilLost, [this] {
                interstitials_.EndWhatIsLost();
                rewardedVideos_.EndWhatIsLost();
            });
    }));
}

// ---- the player

Base::Task<> AppLovinAdsService::Init(QString userId)
{
    if (isInitialized_ || isStarting_)
        co_return;
    // isStarting_ is not yet set while the flags are awaited, so a second Init can come this far.
    // It takes a new number, and the first one then gives up below; Clear stops a waiting Init in
    // the same way.
    const int session = ++session_;
    co_await flags_->Fetch();
    if (session != session_)
        co_return;  // that player has gone
    const Domain::Ads::AdUnits& known = network_->Units();
    std::vector<QString> units;
    if (flags_->AreBannersAllowed())
        units.insert(units.end(), known.banner.begin(), known.banner.end());
    if (flags_->AreAdsAllowed())
        units.insert(units.end(),
                     {known.interstitial[1], known.rewardedVideo[1], known.interstitial[0], known.rewardedVideo[0]});
    // Units that are not set up are null and must not reach the network.
    std::erase_if(units, [](const QString& unit) { return unit.isNull(); });
    // Set before the call, so that an answer given from within Initialize is accepted.
    isStarting_ = true;
    network_->Initialize(userId, units);
}

void AppLovinAdsService::OnNetworkInitialized()
{
    // Accepts one answer for each start; one that comes after Clear or a second time is dropped.
    if (!std::exchange(isStarting_, false))
        return;
    Base::Log::Info(tag + QStringLiteral(" Ads initialization successful"));
    // Has to precede the loading, because On ignores events until this is set, even those that
    // come from within Load.
    isInitialized_ = true;
    if (flags_->AreAdsAllowed()) {
        interstitials_.Load();
        rewardedVideos_.Load();
    }
    // This outlives the session, so for a later player it is already set and the call does
    // nothing.
    initialized_.TrySetResult(true);
}

void AppLovinAdsService::TryNow()
{
    flags_->TryNow();
    interstitials_.TryNow();
    rewardedVideos_.TryNow();
}

void AppLovinAdsService::Clear()
{
    ++session_;
    // Must come before the flags are reset, since DestroyBanner does nothing once isInitialized_
    // is false.
    DestroyBanner();
    isStarting_ = isInitialized_ = false;
    // Stop also ends a show that somebody still awaits, so no caller is left hanging.
    interstitials_.Stop();
    rewardedVideos_.Stop();
}

// ---- what the network tells

void AppLovinAdsService::On(const AdEvent& event)
{
    // Handled ahead of the check below, as this is the event that opens it.
    if (event.kind == AdEvent::Kind::Initialized) {
        OnNetworkInitialized();
        return;
    }
    if (!isInitialized_)
        return;
    if (!event.error.isEmpty())
        Base::Log::Info(QStringLiteral("%1 %2: %3").arg(tag, event.unit, event.error));
    if (event.kind == AdEvent::Kind::RevenuePaid)
        Report(event.impression);
    else if (event.unit == awaitedBanner_ && !awaitedBanner_.isNull())
        OnBanner(event);
    // Both get the event, and each ignores units that are not its own.
    interstitials_.On(event);
    rewardedVideos_.On(event);
}

void AppLovinAdsService::Report(const Domain::Ads::AdImpression& impression) const
{
    // A negative revenue is not reported at all, while zero is.
    if (impression.revenue < 0)
        return;
    QVariantMap seen{
        {QStringLiteral("version_code"), Domain::Utils::VersionIn(QCoreApplication::applicationVersion()).toString()},
        {QStringLiteral("currency"), QStringLiteral("USD")},
        {QStringLiteral("ad_source"), impression.network},
        {QStringLiteral("ad_format"), impression.format},
        {QStringLiteral("value"), impression.revenue}};
    if (!impression.placement.isNull())
        seen.insert(QStringLiteral("ad_unit_name"), impression.placement);
    firebase_->SendEvent(QStringLiteral("custom_ad_impression"), seen);
    attribution_->SendEvent(QStringLiteral("af_ad_view"),
                            {{QStringLiteral("af_adrev_network_name"), impression.network},
                             {QStringLiteral("af_adrev_ad_type"), impression.format},
                             {QStringLiteral("af_adrev_placement_id"), impression.placement}});
    attribution_->LogAdRevenue(impression);
}

// ---- those that fill the screen

/// One advertisement at a time. Before the network has started nobody would hear of its end.
bool AppLovinAdsService::MayShow() const
{
    return isInitialized_ && !interstitials_.IsShowing() && !rewardedVideos_.IsShowing();
}

void AppLovinAdsService::LoadRewardedVideo()
{
    if (isInitialized_ && flags_->AreAdsAllowed())
        rewardedVideos_.Load();
}

Base::Task<bool> AppLovinAdsService::ShowRewardedVideo(QString placementId)
{
    if (!MayShow())
        throw Domain::Ads::RewardedVideoNotReadyException();
    const auto showing = rewardedVideos_.Show(placementId);
    const FullScreenAds::End end = co_await showing;
    // Never having been shown is an exception; shown but left before the reward is an ordinary
    // false.
    if (!end.isShown)
        throw Domain::Ads::RewardedVideoNotReadyException();
    co_return end.isRewarded;
}

bool AppLovinAdsService::IsInterstitialReady()
{
    if (!isInitialized_)
        return false;
    if (!interstitials_.IsReady() && flags_->AreAdsAllowed())
        interstitials_.Load();
    return interstitials_.IsReady();
}

Base::Task<> AppLovinAdsService::ShowInterstitial(QString placementId)
{
    if (!MayShow())
        throw Domain::Ads::InterstitialShowException(QStringLiteral("there is no room for an advertisement"));
    const auto showing = interstitials_.Show(placementId);
    const FullScreenAds::End end = co_await showing;
    if (!end.isShown)
        throw Domain::Ads::InterstitialShowException(end.error);
}

// ---- the banner

void AppLovinAdsService::ShowBanner() { TryBanner(0); }

// Looks for the first usable unit from this index on. With two units set, a failure of unit 0
// leads to unit 1, and a failure of that to index 2, past the end, where the banner is given up.
void AppLovinAdsService::TryBanner(std::size_t unit)
{
    const Domain::Ads::AdUnits::Pair& units = network_->Units().banner;
    while (unit < units.size() && units[unit].isNull())
        ++unit;
    // Stored before the load is asked for, so that On recognises even an immediate answer.
    awaitedBanner_ = unit < units.size() ? units[unit] : QString();
    if (awaitedBanner_.isNull())
        isBannerAvailable_ = false;
    else
        network_->LoadBanner(awaitedBanner_);
}

void AppLovinAdsService::OnBanner(const AdEvent& event)
{
    // Emptied first, so that later events of this unit are not taken for the answer to a load;
    // TryBanner may then fill it anew.
    const QString unit = std::exchange(awaitedBanner_, QString());
    if (event.kind == AdEvent::Kind::Loaded) {
        isBannerAvailable_ = true;
        network_->ShowBanner(unit);
        return;
    }
    // Whatever arrives here other than Loaded counts as a failure, and the next unit gets its
    // chance.
    network_->DestroyBanner(unit);
    const auto& units = network_->Units().banner;
    TryBanner(static_cast<std::size_t>(std::find(units.begin(), units.end(), unit) - units.begin()) + 1);
}

void AppLovinAdsService::DestroyBanner()
{
    if (!isInitialized_)
        return;
    // An answer still under way now matches nothing in On and cannot bring the banner back.
    awaitedBanner_ = QString();
    // Which unit is on show is not remembered, so each one is destroyed.
    for (const QString& unit : network_->Units().banner) {
        if (!unit.isNull())
            network_->DestroyBanner(unit);
    }
    isBannerAvailable_ = false;
}

}  // namespace Norvane::Infrastructure::Ads
