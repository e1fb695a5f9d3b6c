#pragma once

#include "standin/players/Accounts.h"
#include "standin/socketio/Channel.h"

namespace Norvane::Standin {

/// Changes what players own, and tells them at once.
class Ledger {
public:
    Ledger(Accounts& accounts, std::shared_ptr<EventChannel> root) : accounts_(accounts), root_(std::move(root)) {}

    void AddChips(Account& account, int amount);
    void AddSkippies(Account& account, int amount);
    void AddXp(Account& account, int amount);

private:
    Accounts& accounts_;
    std::shared_ptr<EventChannel> root_;
};

}  // namespace Norvane::Standin
