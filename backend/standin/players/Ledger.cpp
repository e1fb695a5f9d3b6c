#include "standin/players/Ledger.h"

#include "base/json/Serialization.h"
#include "domain/generic/reward/Reward.h"
#include "standin/players/Levels.h"

#include <algorithm>

namespace Norvane::Standin {

using Domain::Generic::Reward::CollectResult;
using Domain::Generic::Reward::ItemType;

void Ledger::AddChips(Account& account, int amount)
{
    amount = std::max(amount, -account.wallet.chips);
    if (amount == 0)
        return;
    account.wallet.chips += amount;
    accounts_.SaveSoon();
    root_->Send(account.id, QStringLiteral("walletChipsUpdate"), Base::Json{{"amount", amount}});
}

void Ledger::AddSkippies(Account& account, int amount)
{
    amount = std::max(amount, -account.wallet.skippies);
    if (amount == 0)
        return;
    account.wallet.skippies += amount;
    accounts_.SaveSoon();
    root_->Send(account.id, QStringLiteral("walletSkippiesUpdate"), Base::Json{{"amount", amount}, {"reason", ""}});
}

void Ledger::AddXp(Account& account, int amount)
{
    if (amount == 0)
        return;
    const int oldLevel = account.xp.level;
    const auto booster = account.xp.xpBooster;
    account.xp = Levels::At(account.xp.currentXp + amount);
    account.xp.xpBooster = booster;
    account.profile.level = account.xp.level;
    accounts_.SaveSoon();
    root_->Send(account.id, QStringLiteral("xpUpdated"),
                Base::Json{{"level", account.xp.level},
                           {"xp", account.xp.currentXp},
                           {"nextLevelAt", account.xp.nextLevelAt},
                           {"previousLevelAt", account.xp.previousLevelAt}});
    if (account.xp.level == oldLevel)
        return;
    CollectResult reward;
    reward.reward.current.chips = Levels::ChipsFor(account.xp.level);
    reward.reward.current.items = {{reward.reward.current.chips, 0, ItemType::ChipPack}};
    reward.custom = Base::Json{{"level", account.xp.level}};
    root_->Send(account.id, QStringLiteral("levelUpReward"), Base::ToJson(reward));
}

}  // namespace Norvane::Standin
