#pragma once

#include "domain/bonuses/ClaimStampCardRewardUseCase.h"
#include "domain/bonuses/RevealedPrize.h"
#include "domain/core/UseCaseRunner.h"

namespace Norvane::Domain::Bonuses {

/// What the chests behind a full stamp card hold.
class StampCardPrize : public RevealedPrize {
public:
    StampCardPrize(std::shared_ptr<ClaimStampCardRewardUseCase> claim, std::shared_ptr<Core::UseCaseRunner> runner,
                   const std::shared_ptr<Services::AppLifecycleService>& lifecycle,
                   std::shared_ptr<Utils::TimeService> time)
        : RevealedPrize(lifecycle, std::move(time)), claim_(std::move(claim)), runner_(std::move(runner))
    {
    }

    /// The player has asked for the chests.
    void Earn(const StampCardModel& card)
    {
        const auto claim = [this] {
            claiming_.OnNext();
            return runner_->Run(claim_);
        };
        SetClaim(claim, card.expiresAt);
    }
    /// The player has seen its coins already; now they become his.
    Base::Observable<Base::Unit> OnClaiming() const { return claiming_; }

private:
    std::shared_ptr<ClaimStampCardRewardUseCase> claim_;
    std::shared_ptr<Core::UseCaseRunner> runner_;
    Base::Subject<> claiming_;
};

}  // namespace Norvane::Domain::Bonuses
