#pragma once

#include "standin/players/Account.h"

namespace Norvane::Standin {

/// Something that a player has done and that others may count.
struct Deed {
    enum class Kind { BeginGame, PlayGame, LeaveGame, WinGame, WinChips, SendGift, EarnLike, BuyItem };

    Account& account;
    Kind kind;
    int amount = 1;
    QString mode;    ///< of the game; null outside of one
    QString poolId;  ///< that it was searched in
};
NORVANE_ENUM(Deed::Kind, {Deed::Kind::BeginGame, "BeginGame", "beginGame"},
             {Deed::Kind::PlayGame, "PlayGame", "playGame"}, {Deed::Kind::LeaveGame, "LeaveGame", "leaveGame"},
             {Deed::Kind::WinGame, "WinGame", "winGame"}, {Deed::Kind::WinChips, "WinChips", "winChips"},
             {Deed::Kind::SendGift, "SendGift", "sendGift"}, {Deed::Kind::EarnLike, "EarnLike", "earnLike"},
             {Deed::Kind::BuyItem, "BuyItem", "buyItem"})

}  // namespace Norvane::Standin
