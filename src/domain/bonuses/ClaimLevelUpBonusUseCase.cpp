#include "domain/bonuses/ClaimLevelUpBonusUseCase.h"

#include "base/exceptions/Exception.h"
#include "base/json/Serialization.h"

namespace Norvane::Domain::Bonuses {

namespace {

struct ClaimedReward {
    std::optional<LevelUpReward> lastClaimedReward;
    NORVANE_RECORD(ClaimedReward, lastClaimedReward)

    /// Whoever has never claimed any has begun at the first level.
    int Level() const { return lastClaimedReward ? lastClaimedReward->level : 1; }
};

}  // namespace

Base::Task<LevelUpBonus> ClaimLevelUpBonusUseCase::Execute()
{
    const BonusDto bonuses = co_await user_->Bonuses().AsTask();
    const Profile::XP xp = co_await user_->Xp().AsTask();
    if (bonuses.levelUpReward.IsNull() || Base::FromJson<ClaimedReward>(bonuses.levelUpReward).Level() == xp.level)
        throw Base::ApplicationException(QStringLiteral("there is no reward for this level to claim"));
    co_return co_await repository_->ClaimLevelUpBonus();
}

}  // namespace Norvane::Domain::Bonuses
