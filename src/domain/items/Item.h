#pragma once

#include "domain/generic/reward/Reward.h"

#include <optional>

namespace Norvane::Domain::Items {

using Generic::Reward::ItemType;

/// How an item looks. Only what fits its kind is there.
struct ItemData {
    QString clientPreviewUrl;  ///< of its picture in the store
    QString previewUrl;
    QString avatarFrame;
    QString profileHeaderUrl;
    QString backgroundUrl;
    std::vector<QString> spritesheets;
    std::vector<QString> list;
    QString messageColor;
    QString nameColor;
    QString cardsHDPng;
    QString cardsHDJson;
    QString cardsSDPng;
    QString cardsSDJson;
    std::vector<double> levels;
    QString storeUrl;
    QString dealerUrl;
    QString tableUrl;
    QString avatarIcon;
    QString gameName;
    std::vector<QString> gameTokens;
    std::optional<bool> isFinalTableItem;
    NORVANE_RECORD(ItemData, clientPreviewUrl, previewUrl, avatarFrame, profileHeaderUrl, backgroundUrl, spritesheets, list, messageColor,
                   nameColor, cardsHDPng, cardsHDJson, cardsSDPng, cardsSDJson, levels, storeUrl, dealerUrl, tableUrl,
                   avatarIcon, gameName, gameTokens, isFinalTableItem)
};

/// One thing of a reward.
struct Item {
    QString id;
    ItemType type = ItemType::ChipPack;
    QString durability;
    ItemData data;
    std::optional<int> amount;    ///< of chips, skippies and the like
    std::optional<int> lifeTime;  ///< seconds; none for what stays for good
    std::vector<Item> items;      ///< of a bundle
    QString targetGame;
    bool giftOnly = false;
    NORVANE_RECORD(Item, id, type, durability, data, amount, lifeTime, items, targetGame, giftOnly)
};

/// The small game in which a prize is found.
enum class MiniGameId { Empty, Chests };
NORVANE_ENUM(MiniGameId, {MiniGameId::Empty, "Empty"}, {MiniGameId::Chests, "Chests"})

struct MiniGameReward {
    MiniGameId id = MiniGameId::Empty;
    std::vector<Item> rewards;   ///< what it can show
    std::optional<Item> reward;  ///< what the player gets
    NORVANE_RECORD(MiniGameReward, id, rewards, reward)
};

}  // namespace Norvane::Domain::Items
