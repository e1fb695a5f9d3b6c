/*
 * Offers the level-up claim and the XP table over a shared HTTP repository, with no state of its
 * own.
 */
#pragma once

#include "domain/bonuses/ILevelUpBonusRepository.h"

namespace Norvane::Application::BestHttp {
// Enough for the shared_ptr below; the source file, which calls the class, includes its header.
class BestHttpRepository;
}

namespace Norvane::Application::Bonuses {

class LevelUpBonusRepository : public Domain::Bonuses::ILevelUpBonusRepository {
public:
    explicit LevelUpBonusRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository)
        : repository_(std::move(repository))
    {
    }

    Base::Task<Domain::Bonuses::LevelUpBonus> ClaimLevelUpBonus() override;
    Base::Task<std::vector<int>> GetXpTable() override;

private:
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
};

}  // namespace Norvane::Application::Bonuses
