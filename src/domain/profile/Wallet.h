/*
 * Two whole-number balances, zero until set, that compare by value and form a record.
 */
#pragma once

#include "base/json/Record.h"

namespace Norvane::Domain::Profile {

struct Wallet {
    int chips = 0;
    int skippies = 0;
    bool operator==(const Wallet&) const = default;
    NORVANE_RECORD(Wallet, chips, skippies)
};

}  // namespace Norvane::Domain::Profile
