#pragma once

#include "domain/ads/IAdsService.h"
#include "domain/bonuses/IVideoBonusRepository.h"

namespace Norvane::Domain::Bonuses {

/// Shows the film that opens the video bonus's current step.
class WatchVideoBonusUseCase : public Base::Owner {
public:
    WatchVideoBonusUseCase(std::shared_ptr<IVideoBonusRepository> repository, std::shared_ptr<Ads::IAdsService> ads)
        : repository_(std::move(repository)), ads_(std::move(ads))
    {
    }

    /// Whether the player has seen it to its end.
    Base::Task<bool> Execute()
    {
        const VideoBonus bonus = co_await repository_->GetVideoBonus().AsTask();
        const VideoBonusStep* step = bonus.GetCurrentVideoBonusStep();
        const QString placement = QStringLiteral("progressiveVideo_%1").arg(step ? step->index : 1);
        const bool isWatched = co_await ads_->ShowRewardedVideo(placement);
        if (isWatched)
            repository_->MakeVideoBonusClaimable();
        co_return isWatched;
    }

private:
    std::shared_ptr<IVideoBonusRepository> repository_;
    std::shared_ptr<Ads::IAdsService> ads_;
};

}  // namespace Norvane::Domain::Bonuses
