#pragma once

#include "base/random/Random.h"
#include "standin/players/Accounts.h"

namespace Norvane::Standin {

/// The people who live in the stand-in. They have accounts like players, and each his own hours at which he is online.
class Town {
public:
    Town(Accounts& accounts, std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::Random> random);

    bool IsOnline(const Account& neighbour) const;
    /// At a table, as far as others can see.
    bool IsPlaying(const Account& neighbour) const;

    /// Company for the player: somebody of about his level who is there for a while, and whom he has not blocked.
    const Account& Meet(const Account& player, const std::vector<QString>& others = {}) const;

private:
    bool IsOnlineAt(const Account& neighbour, qint64 time) const;

    Accounts& accounts_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Base::Random> random_;
};

}  // namespace Norvane::Standin
