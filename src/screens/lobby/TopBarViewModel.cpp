/*
 * Turns what the repositories know into the streams that the top bar shows. The work is set up in
 * the constructor: a field of Data is either a repository's stream as it stands, or one passed
 * through a small function. Those functions run when a source brings a value, so nothing here has
 * to be told to refresh.
 */
#include "screens/lobby/TopBarViewModel.h"

#include "domain/ads/IAdsService.h"
#include "domain/bonuses/IBonusesRepository.h"
#include "domain/bonuses/ICashbackRepository.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/TimeService.h"

namespace Norvane::UI::Lobby {

namespace {

// Counts rewards, not achievements: with 3 levels completed and 1 reward taken an achievement adds
// 2. An empty list gives 0.
int CountUnclaimed(const Domain::Challenges::IChallengesRepository::List& achievements)
{
    int rewards = 0;
    // More rewards taken than levels completed adds 0; a negative number would eat up what the
    // other achievements still have to give.
    for (const Domain::Challenges::Challenge& achievement : achievements)
        rewards += std::max(0, achievement.levelsCompleted - achievement.takenRewards);
    return rewards;
}

}  // namespace

// The functions below capture the time service and the user repository by value, and so keep them
// alive as long as the streams need them.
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
              // The cast comes before the division, so that 250 of 1000 gives 0.25 and the
              // fraction is not cut off.
              return CashbackProgress{double(piggyBank.accumulatedAmount) / piggyBank.maxAccumulatedAmount,
                                      piggyBank.ShouldShowBadge(time->GetServerTimeS())};
          }),
          .regAdventBonus = regAdventBonus->GetRegAdventBonus(false),
          .unreadNotificationsCount = notifications->UnreadNotificationsCount(),
          .videoBonusChipsAvailable = CombineLatest(bonuses->ShopChips(), ads->GetRewardedVideoReadyObservable())
                                          .Select([](const std::tuple<Domain::Bonuses::VideoShopChips, bool>& latest) {
                                              // The pair comes once both sources have spoken, and
                                              // again when either changes, so a film that is ready
                                              // late still counts for an offer that came early.
                                              const auto& [offer, isFilmReady] = latest;
                                              // A ready film alone is not enough: an offer with a
                                              // limit of 0 gives false.
                                              return isFilmReady && offer.requirements.limit > 0;
                                          }),
          .unclaimedAchievements = challenges->GetMyAchievements(false).Select(CountUnclaimed),
          .xpBoosterActive = user->Xp().Select([user](const Domain::Profile::XP&) { return user->XpBoosterActive(); }),
      }
{
}

}  // namespace Norvane::UI::Lobby
