/*
 * Sends the level-up claim and the request for the XP table, and hands the tasks straight to the
 * caller, who also meets their failures; nothing is kept here.
 */
#include "application/bonuses/LevelUpBonusRepository.h"

#include "application/besthttp/BestHttpRepository.h"

namespace Norvane::Application::Bonuses {

Base::Task<Domain::Bonuses::LevelUpBonus> LevelUpBonusRepository::ClaimLevelUpBonus()
{
    return repository_->Post<Domain::Bonuses::LevelUpBonus>(QStringLiteral("/bonus/level-up/claim"));
}

Base::Task<std::vector<int>> LevelUpBonusRepository::GetXpTable()
{
    return repository_->Get<std::vector<int>>(QStringLiteral("/bonus/xpTable"));
}

}  // namespace Norvane::Application::Bonuses
