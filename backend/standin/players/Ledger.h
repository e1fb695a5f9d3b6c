#pragma once

#include "domain/items/Item.h"
#include "standin/players/Accounts.h"
#include "standin/socketio/Channel.h"

namespace Norvane::Standin {

/// Changes what players own, and tells them at once.
class Ledger {
public:
    Ledger(Accounts& accounts, std::shared_ptr<EventChannel> root, std::shared_ptr<Base::Clock> clock)
        : accounts_(accounts), root_(std::move(root)), clock_(std::move(clock))
    {
    }

    void AddChips(Account& account, int amount);
    void AddSkippies(Account& account, int amount);
    void AddXp(Account& account, int amount);
    // For so many seconds more.
    void AddVip(Account& account, int seconds);
    void AddBooster(Account& account, int seconds);
    /// Whatever it is.
    void Give(Account& account, const Domain::Items::Item& item);

private:
    Accounts& accounts_;
    std::shared_ptr<EventChannel> root_;
    std::shared_ptr<Base::Clock> clock_;
};

}  // namespace Norvane::Standin
