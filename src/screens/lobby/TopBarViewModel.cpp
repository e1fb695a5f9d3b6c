#include "screens/lobby/TopBarViewModel.h"

#include "base/json/Serialization.h"
#include "domain/ads/IAdsService.h"
#include "domain/bonuses/IBonusesRepository.h"
#include "domain/bonuses/ICashbackRepository.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/TimeService.h"

namespace Norvane::UI::Lobby {

namespace {

struct VideoRequirements {
    int limit = 0;
    NORVANE_RECORD(VideoRequirements, limit)
};
struct VideoShopChips {
    VideoRequirements requirements;
    NORVANE_RECORD(VideoShopChips, requirements)
};

/// Whether the player may still watch a film for chips today.
bool HasVideosLeft(const Domain::Bonuses::BonusDto& bonuses)
{
    try {
        return !bonuses.videoShopChips.IsNull() &&
               Base::FromJson<VideoShopChips>(bonuses.videoShopChips).requirements.limit > 0;
    } catch (const Base::JsonException& error) {
        Base::Log::Exception(error);
        return false;
    }
}

int CountUnclaimed(const Domain::Challenges::IChallengesRepository::List& achievements)
{
    int rewards = 0;
    for (const Domain::Challenges::Challenge& achievement : achievements)
        rewards += std::max(0, achievement.levelsCompleted - achievement.takenRewards);
    return rewards;
}

}  // namespace

TopBarViewModel::TopBarViewModel(std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                 std::shared_ptr<Domain::Bonuses::ICashbackRepository> cashback,
                                 std::shared_ptr<Domain::Notifications::INotificationsRepository> notifications,
                                 std::shared_ptr<Domain::Bonuses::IRegAdventBonusRepository> regAdventBonus,
                                 std::shared_ptr<Domain::Ads::IAdsService> ads,
                                 std::shared_ptr<Domain::Bonuses::IBonusesRepository> bonuses,
                                 std::shared_ptr<Domain::Challenges::IChallengesRepository> challenges,
                                 std::shared_ptr<Domain::Utils::TimeService> time)
    : Data{
          .profile = user->Profile(),
          .coins = user->Wallet().Select([](const Domain::Profile::Wallet& wallet) { return wallet.chips; }),
          .cashbackProgress = cashback->GetCashback().Select([time](const Domain::Bonuses::Cashback& piggyBank) {
              return CashbackProgress{double(piggyBank.accumulatedAmount) / piggyBank.maxAccumulatedAmount,
                                      piggyBank.ShouldShowBadge(time->GetServerTimeS())};
          }),
          .regAdventBonus = regAdventBonus->GetRegAdventBonus(false),
          .unreadNotificationsCount = notifications->UnreadNotificationsCount(),
          .videoBonusChipsAvailable = CombineLatest(bonuses->Bonuses(), ads->GetRewardedVideoReadyObservable())
                                          .Select([](const std::tuple<Domain::Bonuses::BonusDto, bool>& latest) {
                                              const auto& [states, isReady] = latest;
                                              return isReady && HasVideosLeft(states);
                                          }),
          .unclaimedAchievements = challenges->AreAchievementsEnabled()
                                       ? challenges->GetMyAchievements(false).Select(CountUnclaimed)
                                       : Base::Observable<int>(),
          .xpBoosterActive = user->Xp().Select([user](const Domain::Profile::XP&) { return user->XpBoosterActive(); }),
      }
{
}

}  // namespace Norvane::UI::Lobby
