#pragma once

#include "base/time/Clock.h"
#include "domain/bonuses/ILevelUpBonusRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Bonuses {

/// Claims the reward of the player's level, unless it was the last one that he claimed.
class ClaimLevelUpBonusUseCase : public Base::Owner {
public:
    ClaimLevelUpBonusUseCase(std::shared_ptr<ILevelUpBonusRepository> repository,
                             std::shared_ptr<Users::ICurrentUserDataRepository> user,
                             std::shared_ptr<Base::Clock> clock)
        : repository_(std::move(repository)), user_(std::move(user)), clock_(std::move(clock))
    {
    }

    Base::Task<LevelUpBonus> Execute();
    /// For whoever celebrates the level, with its rewards or without: never fails.
    Base::Task<std::vector<Generic::Reward::RewardItem>> TakeRewards();

private:
    bool IsDue() const;

    std::shared_ptr<ILevelUpBonusRepository> repository_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Base::Clock> clock_;
    int claimedLevel_ = 0;  ///< since the player's data were read
};

}  // namespace Norvane::Domain::Bonuses
