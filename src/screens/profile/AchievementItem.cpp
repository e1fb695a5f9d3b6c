/*
 * Turns one challenge into the values of its card and claims the reward of the current tier.
 * UpdateData derives tier, goal and progress, then calls ShowReward, which also runs when the
 * player's XP data changes. Claim does not raise the tier itself; that comes with a later
 * UpdateData. Both share isClaiming_, so an update during a claim cannot enable the button again.
 */
#include "screens/profile/AchievementItem.h"

#include "base/injection/Scope.h"
#include "base/json/EnumUtils.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/generic/reward/Reward.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::UI::Profile {

using Domain::Generic::Reward::ItemType;

void AchievementItem::Construct(Base::Scope& scope)
{
    challenges_ = scope.Resolve<Domain::Challenges::IChallengesRepository>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    // A booster that begins or ends changes what the reward is worth.
    Own(user_->Xp().SafeSubscribe([this] { ShowReward(); }));
}

void AchievementItem::UpdateData(const Domain::Challenges::Challenge& data, bool isMine, bool isInGame)
{
    // Compared before SetTier overwrites the old tier. The first filling does not count as a rise.
    const bool isHigher = isFilled() && data.takenRewards > tier();
    data_ = data;
    SetIsMine(isMine);
    const int taken = std::max(0, data.takenRewards);
    SetTier(taken);
    const auto goals = static_cast<int>(data.breakpoints.size());
    SetIsCompleted(taken >= goals);
    // With five breakpoints, two rewards taken and three levels completed, the third goal is
    // reached but unpaid, and progress shows that goal in full. With two levels completed it shows
    // currentProgress.
    const bool isReached = !isCompleted() && taken < data.levelsCompleted;
    SetIsCollectable(isReached && !isInGame);
    SetCanCollect(isCollectable() && !isClaiming_);
    // A completed achievement has no breakpoint at this index, so it must not be read.
    SetGoal(isCompleted() ? 0 : data.breakpoints[static_cast<std::size_t>(taken)]);
    SetProgress(isReached ? goal() : data.currentProgress);
    SetIsFilled(true);
    ShowReward();
    if (isHigher)
        Q_EMIT tierReached();
}

AchievementItem::Reward AchievementItem::RewardOf(int tier) const
{
    Reward reward;
    // A tier without rewards, as after the last one, gives zeros, which ShowReward turns into
    // empty texts.
    if (tier < 0 || tier >= static_cast<int>(data_.rewards.size()))
        return reward;
    for (const auto& item : data_.rewards[static_cast<std::size_t>(tier)].items) {
        if (item.type == Base::EnumUtils::EnumToString(ItemType::ChipPack) && reward.coins == 0)
            reward.coins = item.amount;
        else if (item.type == Base::EnumUtils::EnumToString(ItemType::Xp) && reward.xp == 0)
            reward.xp = item.amount;
    }
    return reward;
}

void AchievementItem::ShowReward()
{
    if (!isFilled())
        return;
    Reward reward = RewardOf(tier());
    SetIsXpBoosted(user_->XpBoosterActive());
    // Only this copy is raised, with the fraction cut off: 15 at 1.5 shows 22. Claim reports the
    // plain amount.
    if (isXpBoosted())
        reward.xp = static_cast<int>(reward.xp * user_->Xp().Latest()->xpBooster.multiplier);
    const auto localise = [this](int amount) {
        return amount > 0 ? localization_->GetLocalizedAmount(amount) : QString();
    };
    SetCoins(localise(reward.coins));
    SetXp(localise(reward.xp));
}

Base::Task<> AchievementItem::Claim()
{
    if (!canCollect())
        co_return;
    // Reward and tier are noted before the wait, since UpdateData may replace data_ and the tier
    // meanwhile.
    const Reward reward = RewardOf(tier());
    const int claimed = tier();
    isClaiming_ = true;
    SetCanCollect(false);
    const bool isPaid = co_await OrToast(challenges_->ClaimAchievement(data_.id));
    isClaiming_ = false;
    // After a paid claim of tier 2 the button stays off while tier() is still 2; a failed claim
    // gives it back.
    if (!isPaid || tier() > claimed)  // else the list that tells of it is still on its way
        SetCanCollect(isCollectable());
    if (isPaid)
        onClaimed_.OnNext({coinsItem(), reward.coins, xpItem(), reward.xp});
}

}  // namespace Norvane::UI::Profile

#include "moc_AchievementItem.cpp"
