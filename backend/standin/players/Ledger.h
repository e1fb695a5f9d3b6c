#pragma once

#include "domain/items/Item.h"
#include "standin/players/Accounts.h"
#include "standin/socketio/Channel.h"

namespace Norvane::Standin {

/// Something that a player has got or, below zero, paid.
struct LedgerEntry {
    QString reason;  ///< the bonus that has given it, or "price" and "purchase"; null for what matches bring and take
    Domain::Items::ItemType what;
    int amount = 0;
};

/// Changes what players own, and tells them at once. It remembers all of it while the program runs.
class Ledger {
public:
    Ledger(Accounts& accounts, std::shared_ptr<EventChannel> root, std::shared_ptr<Base::Clock> clock)
        : accounts_(accounts), root_(std::move(root)), clock_(std::move(clock))
    {
    }

    void AddChips(Account& account, int amount, const QString& reason = {});
    void AddSkippies(Account& account, int amount, const QString& reason = {});
    /// A booster makes more of it; gives what the player has got.
    int AddXp(Account& account, int amount);
    /// Whatever it is.
    void Give(Account& account, const Domain::Items::Item& item, const QString& reason = {});

    const std::vector<LedgerEntry>& EntriesOf(const Account& account) { return entries_[account.id]; }

private:
    // For so many seconds more.
    void AddVip(Account& account, int seconds);
    void AddBooster(Account& account, int seconds);

    Accounts& accounts_;
    std::shared_ptr<EventChannel> root_;
    std::shared_ptr<Base::Clock> clock_;
    std::map<QString, std::vector<LedgerEntry>> entries_;  ///< by player
};

}  // namespace Norvane::Standin
