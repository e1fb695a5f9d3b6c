#include "domain/bonuses/ClaimLevelUpBonusUseCase.h"

#include "base/exceptions/Exception.h"
#include "base/json/Serialization.h"

namespace Norvane::Domain::Bonuses {

namespace {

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

}  // namespace Norvane::Domain::Bonuses
