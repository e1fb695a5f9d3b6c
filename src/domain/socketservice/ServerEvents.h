/*
 * Names the events of the root namespace as an enum and ties each enumerator to its strings in one
 * table, so that code can use the enum in place of bare text.
 */
#pragma once

#include "base/json/Record.h"

namespace Norvane::Domain::SocketService {

/// What the server tells on the root namespace; `EnumToString` gives the event's name.
enum class ServerEvents {
    WalletChipsUpdate,
    Blingbling,
    WalletSkippiesUpdate,
    AvatarUpdated,
    BonusesUpdated,
    DeactivatedAccount,
    XpUpdated,
    CashBackBonusUpdated,
    LevelUpReward,
    UpdateState,
    Notification,
    PromoTournamentReward,
    XpBoosterUpdated,
    IAPPurchase
};
// The last string cannot be worked out from the enumerator: AvatarUpdated goes with
// "avatar_updated", UpdateState with "updateStateV2" and IAPPurchase with "iapOk". Change it only
// together with what the server sends. A new enumerator needs its own row here, as the enum and
// the table are kept in step by hand.
NORVANE_ENUM(ServerEvents, {ServerEvents::WalletChipsUpdate, "WalletChipsUpdate", "walletChipsUpdate"},
             {ServerEvents::Blingbling, "Blingbling", "blingbling"},
             {ServerEvents::WalletSkippiesUpdate, "WalletSkippiesUpdate", "walletSkippiesUpdate"},
             {ServerEvents::AvatarUpdated, "AvatarUpdated", "avatar_updated"},
             {ServerEvents::BonusesUpdated, "BonusesUpdated", "bonusesUpdated"},
             {ServerEvents::DeactivatedAccount, "DeactivatedAccount", "deactivatedAccount"},
             {ServerEvents::XpUpdated, "XpUpdated", "xpUpdated"},
             {ServerEvents::CashBackBonusUpdated, "CashBackBonusUpdated", "cashbackBonusUpdate"},
             {ServerEvents::LevelUpReward, "LevelUpReward", "levelUpReward"},
             {ServerEvents::UpdateState, "UpdateState", "updateStateV2"},
             {ServerEvents::Notification, "Notification", "notification-v2"},
             {ServerEvents::PromoTournamentReward, "PromoTournamentReward", "promoTournamentRewardAvailable"},
             {ServerEvents::XpBoosterUpdated, "XpBoosterUpdated", "xpBoosterUpdated"},
             {ServerEvents::IAPPurchase, "IAPPurchase", "iapOk"})

}  // namespace Norvane::Domain::SocketService
