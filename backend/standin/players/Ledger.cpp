#include "standin/players/Ledger.h"

#include "base/json/Serialization.h"
#include "domain/generic/reward/Reward.h"
#include "standin/players/Levels.h"

#include <algorithm>

namespace Norvane::Standin {

using Domain::Generic::Reward::CollectResult;
using Domain::Items::ItemType;

void Ledger::AddChips(Account& account, int amount, const QString& reason)
{
    amount = std::max(amount, -account.wallet.chips);
    if (amount == 0)
        return;
    account.wallet.chips += amount;
    entries_[account.id].push_back({reason, ItemType::ChipPack, amount});
    accounts_.SaveSoon();
    root_->Send(account.id, QStringLiteral("walletChipsUpdate"), Base::Json{{"amount", amount}});
}

void Ledger::AddSkippies(Account& account, int amount, const QString& reason)
{
    amount = std::max(amount, -account.wallet.skippies);
    if (amount == 0)
        return;
    account.wallet.skippies += amount;
    entries_[account.id].push_back({reason, ItemType::SkippiesPack, amount});
    accounts_.SaveSoon();
    root_->Send(account.id, QStringLiteral("walletSkippiesUpdate"), Base::Json{{"amount", amount}, {"reason", ""}});
}

int Ledger::AddXp(Account& account, int amount)
{
    if (amount == 0)
        return 0;
    const int oldLevel = account.xp.level;
    const auto booster = account.xp.xpBooster;
    if (booster.expiresAt > clock_->DeviceTimeMs() / 1000)
        amount = static_cast<int>(amount * booster.multiplier);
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
        return amount;
    CollectResult reward;
    for (const auto& item : Levels::RewardsFor(account.xp.level)) {
        reward.reward.current.items.push_back({item.amount.value_or(0), item.lifeTime.value_or(0), item.type});
        if (item.type == ItemType::ChipPack)
            reward.reward.current.chips += *item.amount;
    }
    reward.custom = Base::Json{{"level", account.xp.level}};
    root_->Send(account.id, QStringLiteral("levelUpReward"), Base::ToJson(reward));
    return amount;
}

void Ledger::AddVip(Account& account, int seconds)
{
    using Domain::Membership::MembershipTierId;
    const qint64 now = clock_->DeviceTimeMs() / 1000;
    auto& vip = account.profile.vip;
    if (vip.id.isEmpty())
        vip = Domain::Membership::Membership(account.id, now);
    auto& tier = vip.tiers[MembershipTierId::FULL];
    tier = {MembershipTierId::FULL, std::max(now, tier.expiresAt) + seconds, true};
    accounts_.SaveSoon();
    root_->Send(account.id, QStringLiteral("updateStateV2"),
                Base::Json{{"profile", Base::WriteJson(account.profile)},
                           {"remainingUsernameChanges", account.remainingUsernameChanges}});
}

void Ledger::AddBooster(Account& account, int seconds)
{
    const qint64 now = clock_->DeviceTimeMs() / 1000;
    auto& booster = account.xp.xpBooster;
    booster = {std::max(now, booster.expiresAt) + seconds, 2};
    accounts_.SaveSoon();
    root_->Send(account.id, QStringLiteral("xpBoosterUpdated"), Base::ToJson(booster));
}

void Ledger::Give(Account& account, const Domain::Items::Item& item, const QString& reason)
{
    const int seconds = item.lifeTime.value_or(0);
    switch (item.type) {
    case ItemType::ChipPack: return AddChips(account, item.amount.value_or(0), reason);
    case ItemType::SkippiesPack: return AddSkippies(account, item.amount.value_or(0), reason);
    case ItemType::Vip: AddVip(account, seconds); break;
    case ItemType::Booster: AddBooster(account, seconds); break;
    default: return;
    }
    entries_[account.id].push_back({reason, item.type, seconds});
}

}  // namespace Norvane::Standin
