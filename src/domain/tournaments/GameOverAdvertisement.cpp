#include "domain/tournaments/GameOverAdvertisement.h"

#include "base/log/Log.h"
#include "base/random/Random.h"
#include "base/time/Clock.h"
#include "domain/ads/IAdsClient.h"
#include "domain/ads/IAdsRepository.h"
#include "domain/services/IReachability.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"

namespace Norvane::Domain::Tournaments {

GameOverAdvertisement::GameOverAdvertisement(std::shared_ptr<Ads::IAdsClient> client,
                                             std::shared_ptr<Ads::IAdsRepository> rules,
                                             std::shared_ptr<Users::ICurrentUserDataRepository> user,
                                             std::shared_ptr<Utils::VipUtil> vipUtil,
                                             std::shared_ptr<Services::IReachability> reachability,
                                             std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::Random> random)
    : client_(std::move(client)),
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
    if (!reachability_->IsReachable() || !client_->IsInterstitialReady() || !client_->IsInterstitialEnabledFromConfig())
        co_return false;
    const auto profile = co_await user_->Profile().AsTask();
    co_return profile.level >= rules_->GetInterstitialMinLevel() && rules_->IsTimeForInterstitial(clock_->Now()) &&
        !vipUtil_->IsVip(profile.vip) &&
        (!isUpToChance || random_->NextDouble() <= rules_->GetInterstitialProbability());
}

Base::Task<> GameOverAdvertisement::Show(bool isUpToChance)
{
    try {
        const bool isDue = co_await IsDue(isUpToChance);
        if (!isDue)
            co_return;
        co_await client_->ShowInterstitial(QStringLiteral("gameOver"));
        rules_->SetInterstitialShownTime(clock_->Now());
    } catch (const Base::TaskAbandonedException&) {
        throw;
    } catch (const Base::Exception& error) {
        Base::Log::Info(QStringLiteral("no advertisement after the match: ") + error.Message());
    }
}

}  // namespace Norvane::Domain::Tournaments
