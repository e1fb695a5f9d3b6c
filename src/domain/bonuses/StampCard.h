#pragma once

#include "base/json/Record.h"

#include <QString>

#include <optional>
#include <vector>

namespace Norvane::Domain::Bonuses {

enum class StampCardStatusType { Ready, Claimed, Pending, Expired };
NORVANE_ENUM(StampCardStatusType, {StampCardStatusType::Ready, "Ready", "ready"},
             {StampCardStatusType::Claimed, "Claimed", "claimed"}, {StampCardStatusType::Pending, "Pending", "pending"},
             {StampCardStatusType::Expired, "Expired", "expired"})

struct StampCardRewardData {
    QString clientPreviewUrl;
    NORVANE_RECORD(StampCardRewardData, clientPreviewUrl)
};

struct StampCardItem {
    StampCardRewardData data;
    QString id;
    QString type;
    QString durability;
    int amount = 0;  ///< chips
    NORVANE_RECORD(StampCardItem, data, id, type, durability, amount)
};

/// The chests behind a full card.
struct StampCardMiniGame {
    QString id;
    QString type;
    QString gameMode;
    std::vector<StampCardItem> rewards;  ///< all that the chests can show
    QString gameType;
    StampCardItem reward;  ///< what the player wins
    NORVANE_RECORD(StampCardMiniGame, id, type, gameMode, rewards, gameType, reward)
};

struct StampCardReward {
    StampCardMiniGame miniGame;
    NORVANE_RECORD(StampCardReward, miniGame)
};

struct StampCardModel {
    int collectedStamps = 0;
    int stampsToCollect = 0;
    int stampsToStart = 0;
    StampCardStatusType status = StampCardStatusType::Ready;
    qint64 expiresAt = 0;  ///< Unix seconds
    std::optional<double> lastCollectedAt;
    std::optional<double> rewardCollectedAt;
    StampCardReward reward;
    NORVANE_RECORD(StampCardModel, collectedStamps, stampsToCollect, stampsToStart, status, expiresAt, lastCollectedAt,
                   rewardCollectedAt, reward)
};

/// Every purchase in the store is a stamp; a full card opens a chest.
struct StampCard {
    bool isActive = false;
    std::optional<StampCardModel> stampCardModel;
    NORVANE_RECORD(StampCard, isActive, stampCardModel)

    /// The player is filling it, or can open its chest.
    bool IsOpen() const
    {
        return isActive && stampCardModel &&
               (stampCardModel->status == StampCardStatusType::Ready ||
                stampCardModel->status == StampCardStatusType::Pending);
    }
};

}  // namespace Norvane::Domain::Bonuses
