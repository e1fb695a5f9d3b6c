#pragma once

#include "domain/bonuses/ILevelUpBonusRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Bonuses {

/// Claims the reward of the player's level, unless it was the last one that he claimed.
class ClaimLevelUpBonusUseCase : public Base::Owner {
public:
    ClaimLevelUpBonusUseCase(std::shared_ptr<ILevelUpBonusRepository> repository,
                             std::shared_ptr<Users::ICurrentUserDataRepository> user)
        : repository_(std::move(repository)), user_(std::move(user))
    {
    }
    ~ClaimLevelUpBonusUseCase() { EndLife(); }

    Base::Task<LevelUpBonus> Execute();

private:
    std::shared_ptr<ILevelUpBonusRepository> repository_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
};

}  // namespace Norvane::Domain::Bonuses
