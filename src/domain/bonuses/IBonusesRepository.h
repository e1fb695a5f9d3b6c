#pragma once

#include "base/reactive/Observable.h"
#include "domain/bonuses/BonusDto.h"
#include "domain/bonuses/VideoShopChips.h"

namespace Norvane::Domain::Bonuses {

/// What a film can be watched for; the names are those of the server's claims.
enum class RewardedBonusType { ProgressiveRewardedVideos, RewardedVideoShopChips };
NORVANE_ENUM(RewardedBonusType,
             {RewardedBonusType::ProgressiveRewardedVideos, "ProgressiveRewardedVideos", "progressiveRewardedVideos"},
             {RewardedBonusType::RewardedVideoShopChips, "RewardedVideoShopChips", "rewardedVideoShopChips"})

/// The states of all bonuses, as the player's data brought them and the server's events have changed them since.
class IBonusesRepository {
public:
    /// How things stand after a claim.
    struct ClaimAdResponse {
        struct Custom {
            std::optional<int> currentProgress;
            std::optional<int> maxProgress;
            qint64 timeInterval = 0;
            NORVANE_RECORD(Custom, currentProgress, maxProgress, timeInterval)
        };
        struct Next {
            std::vector<VideoShopChipsReward> rewards;
            VideoShopChipsRequirements requirements;
            NORVANE_RECORD(Next, rewards, requirements)
        };

        Custom custom;
        Next next;
        NORVANE_RECORD(ClaimAdResponse, custom, next)
    };

    virtual ~IBonusesRepository() = default;
    virtual Base::Task<> SubscribeForSocketEvents() = 0;
    virtual Base::Observable<BonusDto> Bonuses() const = 0;
    /// The store's free chips, as soon as they are known.
    virtual Base::Observable<VideoShopChips> ShopChips() const = 0;
    /// Waits for the connection.
    virtual Base::Task<ClaimAdResponse> ClaimRewardedVideo(RewardedBonusType type, bool useSkippies) = 0;
    /// Fetches them anew.
    virtual Base::Task<BonusDto> GetBonuses() = 0;
};

}  // namespace Norvane::Domain::Bonuses
