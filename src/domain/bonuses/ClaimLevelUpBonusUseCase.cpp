#include "domain/bonuses/ClaimLevelUpBonusUseCase.h"

#include "base/exceptions/Exception.h"
#include "base/json/Serialization.h"
#include "base/log/Log.h"

namespace Norvane::Domain::Bonuses {

namespace {

/// The server tells of a level first, then of what it has given for it.
constexpr Base::Milliseconds untilTold{500};

struct ClaimedReward {
    std::optional<LevelUpReward> lastClaimedReward;
    NORVANE_RECORD(ClaimedReward, lastClaimedReward)

    /// Whoever has never claimed any has begun at the first level.
    int Level() const { return lastClaimedReward ? lastClaimedReward->level : 1; }
};

}  // namespace

Base::Task<LevelUpBonus> ClaimLevelUpBonusUseCase::Execute()
{
    co_await user_->Bonuses().AsTask();
    co_await user_->Xp().AsTask();
    if (!IsDue())
        throw Base::ApplicationException(QStringLiteral("there is no reward for this level to claim"));
    const int level = user_->Xp().Latest()->level;
    const LevelUpBonus bonus = co_await repository_->ClaimLevelUpBonus();
    claimedLevel_ = level;
    co_return bonus;
}

bool ClaimLevelUpBonusUseCase::IsDue() const
{
    const auto bonuses = user_->Bonuses().Latest();
    const auto xp = user_->Xp().Latest();
    if (!bonuses || !xp || bonuses->levelUpReward.IsNull())
        return false;
    const int last = Base::FromJson<ClaimedReward>(bonuses->levelUpReward).Level();
    return last != xp->level && claimedLevel_ != xp->level;
}

Base::Task<std::vector<Generic::Reward::RewardItem>> ClaimLevelUpBonusUseCase::TakeRewards()
{
    std::vector<Generic::Reward::RewardItem> rewards;
    const auto bonuses = user_->Bonuses().Latest();
    if (!bonuses || bonuses->levelUpReward.IsNull()) {  // then the server gives them by itself
        co_await clock_->Delay(untilTold);
        rewards = user_->LevelUpRewards().Latest().value_or(rewards);
        user_->ForgetLevelUpRewards();
        co_return rewards;
    }
    try {
        if (!IsDue())  // the event that tells of the level is late, or lost
            co_await user_->FetchAllUserData();
        const LevelUpBonus bonus = co_await Execute();
        rewards = bonus.reward.rewardConfig.items;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("no level-up reward: ") + error.Message());
    }
    co_return rewards;
}

}  // namespace Norvane::Domain::Bonuses
