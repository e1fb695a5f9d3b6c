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
};

}  // namespace

Base::Task<LevelUpBonus> ClaimLevelUpBonusUseCase::Execute()
{
    const BonusDto bonuses = co_await user_->Bonuses().AsTask();
    const Profile::XP xp = co_await user_->Xp().AsTask();
    const auto last = bonuses.levelUpReward.IsNull()
                          ? std::nullopt
                          : Base::FromJson<ClaimedReward>(bonuses.levelUpReward).lastClaimedReward;
    if (!last || last->level == xp.level)
        throw Base::ApplicationException(QStringLiteral("there is no reward for this level to claim"));
    co_return co_await repository_->ClaimLevelUpBonus();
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
        const LevelUpBonus bonus = co_await Execute();
        rewards = bonus.reward.rewardConfig.items;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("no level-up reward: ") + error.Message());
    }
    co_return rewards;
}

}  // namespace Norvane::Domain::Bonuses
