#pragma once

#include "domain/generic/reward/Reward.h"

#include <optional>

namespace Norvane::Domain::Bonuses {

struct RegAdventBonusData {
    QString clientPreviewUrl;
    NORVANE_RECORD(RegAdventBonusData, clientPreviewUrl)
};

struct RegAdventBonusItem {
    RegAdventBonusData data;
    QString id;
    Generic::Reward::ItemType type = Generic::Reward::ItemType::ChipPack;
    QString durability;
    std::optional<int> amount;
    std::optional<qint64> lifetime;  ///< seconds
    NORVANE_RECORD(RegAdventBonusItem, data, id, type, durability, amount, lifetime)
};

struct RegAdventBonusReward {
    int day = 0;
    bool isHighlighted = false;
    std::vector<RegAdventBonusItem> items;
    NORVANE_RECORD(RegAdventBonusReward, day, isHighlighted, items)
};

/// Times are Unix seconds on the server's clock.
struct RegAdventBonusModel {
    bool isReady = false;   ///< the next day's gift can be taken now
    int daysCollected = 0;  ///< the next one is at this place of the list
    int totalDays = 0;
    qint64 expiresAt = 0;
    double lastCollectedAt = 0;
    qint64 nextRewardAt = 0;
    std::vector<RegAdventBonusReward> rewardConfig;
    NORVANE_RECORD(RegAdventBonusModel, isReady, daysCollected, totalDays, expiresAt, lastCollectedAt, nextRewardAt,
                   rewardConfig)
};

/// The calendar of a new player's first days.
struct RegAdventBonus {
    bool isActive = false;
    std::optional<RegAdventBonusModel> model;
    template <class Visitor>
    static void VisitMembers(Visitor&& visit)
    {
        visit("isActive", &RegAdventBonus::isActive);
        visit("registrationAdventBonusModel", &RegAdventBonus::model);
    }
};

}  // namespace Norvane::Domain::Bonuses
