/*
 * Decides whether an advertisement follows a match, and shows it. The lobby and the table share
 * Show, which asks IsDue, waits for the showing and then notes the time, by which the rules space
 * out the next one. A failure on the way is logged and goes no further, so the game carries on.
 */
#include "domain/tournaments/GameOverAdvertisement.h"

#include "base/log/Log.h"
#include "base/random/Random.h"
#include "base/time/Clock.h"
#include "domain/ads/IAdsClient.h"
#include "domain/ads/IAdsRepository.h"
#include "domain/ads/IAdsService.h"
#include "domain/services/IReachability.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"

namespace Norvane::Domain::Tournaments {

GameOverAdvertisement::GameOverAdvertisement(std::shared_ptr<Ads::IAdsClient> client,
                                             std::shared_ptr<Ads::IAdsService> service,
                                             std::shared_ptr<Ads::IAdsRepository> rules,
                                             std::shared_ptr<Users::ICurrentUserDataRepository> user,
                                             std::shared_ptr<Utils::VipUtil> vipUtil,
                                             std::shared_ptr<Services::IReachability> reachability,
                                             std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::Random> random)
    : client_(std::move(client)),
      service_(std::move(service)),
      rules_(std::move(rules)),
      user_(std::move(user)),
      vipUtil_(std::move(vipUtil)),
      reachability_(std::move(reachability)),
      clock_(std::move(clock)),
      random_(std::move(random))
{
}

Base::Task<bool> GameOverAdvertisement::IsDue(bool isUpToChance)
{
    // Checked first because it needs no waiting: offline or without a loaded advertisement, the
    // profile is not even asked for.
    if (!reachability_->IsReachable() || !client_->IsInterstitialReady() || !client_->IsInterstitialEnabledFromConfig())
        co_return false;
    // Waits until there is a profile, since level and VIP status decide below.
    const auto profile = co_await user_->Profile().AsTask();
    // Chance comes last, so a number is drawn only when all else allows it. With a probability of
    // 0.25 a draw of 0.1 shows the advertisement and 0.6 does not.
    co_return profile.level >= rules_->GetInterstitialMinLevel() && rules_->IsTimeForInterstitial(clock_->Now()) &&
        !vipUtil_->IsVip(profile.vip) &&
        (!isUpToChance || random_->NextDouble() <= rules_->GetInterstitialProbability());
}

Base::Task<> GameOverAdvertisement::ShowInLobby(bool isUpToChance) { return Show(isUpToChance, false); }

// At the table chance has its say every time; in the lobby the caller decides.
Base::Task<> GameOverAdvertisement::ShowAtTable() { return Show(true, true); }

Base::Task<> GameOverAdvertisement::Show(bool isUpToChance, bool isAtTable)
{
    try {
        const bool isDue = co_await IsDue(isUpToChance);
        if (!isDue)
            co_return;
        const QString placement = QStringLiteral("gameOver");
        // The table goes through the service, the lobby straight to the client.
        const auto showing = isAtTable ? service_->ShowInterstitial(placement) : client_->ShowInterstitial(placement);
        co_await showing;
        // Noted only after the showing has succeeded: a failed one does not delay the next.
        rules_->SetInterstitialShownTime(clock_->Now());
    } catch (const Base::Exception& error) {
        Base::Log::Info(QStringLiteral("no advertisement after the match: ") + error.Message());
    }
}

}  // namespace Norvane::Domain::Tournaments
