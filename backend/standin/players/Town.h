#pragma once

#include "standin/players/Accounts.h"

namespace Norvane::Standin {

/// The people who live in the stand-in. They have accounts like players, and each his own hours at which he is online.
class Town {
public:
    Town(Accounts& accounts, std::shared_ptr<Base::Clock> clock);

    bool IsOnline(const Account& neighbour) const;
    /// At a table, as far as others can see.
    bool IsPlaying(const Account& neighbour) const;

private:
    std::shared_ptr<Base::Clock> clock_;
};

}  // namespace Norvane::Standin
