/*
 * Describes rewards as data: what one holds, what it takes to collect it and what came of trying.
 * CollectResult joins the three, with the reward wrapped in a RewardInfo and the conditions beside
 * it. The records carry values and check nothing, so a requirement is not enforced by being
 * present.
 */
#pragma once

#include "base/json/Json.h"
#include "base/json/Record.h"
#include "domain/utils/Range.h"

#include <vector>

namespace Norvane::Domain::Generic::Reward {

enum class ItemType {
    ChipPack,
    GemPack,
    Vip,
    Frame,
    Xp,
    Club,
    Deck,
    Gift,
    Block,
    Table,
    Bundle,
    XpPack,
    Booster,
    Premium,
    EmojiSet,
    NameColor,
    PhraseSet,
    StatsReset,
    NameChanger,
    MessageColor,
    SkippiesPack,
    CashbackUnlocker
};
// A new item type needs its entry here as well. The last string is the name with a small first
// letter, except for GemPack, which has "gemsPack"; deriving it from the name would miss that one.
NORVANE_ENUM(ItemType, {ItemType::ChipPack, "ChipPack", "chipPack"}, {ItemType::GemPack, "GemPack", "gemsPack"},
             {ItemType::Vip, "Vip", "vip"}, {ItemType::Frame, "Frame", "frame"}, {ItemType::Xp, "Xp", "xp"},
             {ItemType::Club, "Club", "club"}, {ItemType::Deck, "Deck", "deck"}, {ItemType::Gift, "Gift", "gift"},
             {ItemType::Block, "Block", "block"}, {ItemType::Table, "Table", "table"},
             {ItemType::Bundle, "Bundle", "bundle"}, {ItemType::XpPack, "XpPack", "xpPack"},
             {ItemType::Booster, "Booster", "booster"}, {ItemType::Premium, "Premium", "premium"},
             {ItemType::EmojiSet, "EmojiSet", "emojiSet"}, {ItemType::NameColor, "NameColor", "nameColor"},
             {ItemType::PhraseSet, "PhraseSet", "phraseSet"}, {ItemType::StatsReset, "StatsReset", "statsReset"},
             {ItemType::NameChanger, "NameChanger", "nameChanger"},
             {ItemType::MessageColor, "MessageColor", "messageColor"},
             {ItemType::SkippiesPack, "SkippiesPack", "skippiesPack"},
             {ItemType::CashbackUnlocker, "CashbackUnlocker", "cashbackUnlocker"})

struct RewardItem {
    int amount = 0;
    qint64 lifetime = 0;  ///< seconds
    // An item whose type was never set passes for a ChipPack with amount 0, not for an unknown
    // one.
    ItemType type = ItemType::ChipPack;
    NORVANE_RECORD(RewardItem, amount, lifetime, type)
};

// The three currencies stand apart from the items: a ChipPack among the items is not added to
// chips.
struct Reward {
    int chips = 0;
    int gems = 0;
    int skippies = 0;
    std::vector<RewardItem> items;
    NORVANE_RECORD(Reward, chips, gems, skippies, items)
};

struct RewardInfo {
    Reward current;
    NORVANE_RECORD(RewardInfo, current)
};

struct RangeWallet {
    Utils::Range chips;
    Utils::Range gems;
    NORVANE_RECORD(RangeWallet, chips, gems)
};

/// The server's conditions for collecting a reward, carried as sent.
struct RewardRequirement {
    qint64 timeToNextBonus = 0;
    Utils::Range level;
    RangeWallet wallet;
    bool playedGame = false;
    int limit = 0;
    bool vip = false;
    bool oncePerDay = false;
    qint64 timeInterval = 0;
    NORVANE_RECORD(RewardRequirement, timeToNextBonus, level, wallet, playedGame, limit, vip, oncePerDay, timeInterval)
};

struct CollectResult {
    // False until set, so an empty result reads as not collected.
    bool collected = false;
    RewardInfo reward;
    RewardRequirement requirements;
    // Kept as raw JSON; whoever reads it has to check its shape.
    Base::JsonValue custom;
    NORVANE_RECORD(CollectResult, collected, reward, requirements, custom)
};

}  // namespace Norvane::Domain::Generic::Reward
