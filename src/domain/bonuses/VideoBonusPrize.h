#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "domain/bonuses/ClaimVideoBonusUseCase.h"
#include "domain/bonuses/RevealedPrize.h"
#include "domain/bonuses/WatchVideoBonusUseCase.h"
#include "domain/core/UseCaseRunner.h"

namespace Norvane::Domain::Bonuses {

/// The video bonus's prize, from the film or the skippies that earn it on.
class VideoBonusPrize : public RevealedPrize {
public:
    VideoBonusPrize(std::shared_ptr<WatchVideoBonusUseCase> watch, std::shared_ptr<ClaimVideoBonusUseCase> claim,
                    std::shared_ptr<IVideoBonusRepository> bonus, std::shared_ptr<Core::UseCaseRunner> runner,
                    const std::shared_ptr<Services::AppLifecycleService>& lifecycle,
                    std::shared_ptr<Utils::TimeService> time)
        : RevealedPrize(lifecycle, std::move(time)),
          watch_(std::move(watch)),
          claim_(std::move(claim)),
          bonus_(std::move(bonus)),
          runner_(std::move(runner))
    {
    }

    /// Whether the player has seen the film to its end.
    Base::Task<bool> EarnByFilm();
    /// They are paid with the claim.
    void EarnBySkippies() { Earn({true}); }
    /// The film has been seen, but its claim has failed.
    void EarnAgain() { Earn({false}); }
    /// Nobody is there any more to whom the prize could be shown.
    void TurnAway();

    /// A claim waits for its answer, or for the connection. There is nothing to earn meanwhile: whose step it would be
    /// is not known yet.
    Base::Observable<bool> IsBeingClaimed() const { return isBeingClaimed_; }

private:
    void Earn(ClaimVideoBonusCommand command);
    Base::Task<> Send(ClaimVideoBonusCommand command);

    std::shared_ptr<WatchVideoBonusUseCase> watch_;
    std::shared_ptr<ClaimVideoBonusUseCase> claim_;
    std::shared_ptr<IVideoBonusRepository> bonus_;
    std::shared_ptr<Core::UseCaseRunner> runner_;
    Base::ReactiveProperty<bool> isBeingClaimed_;
    bool isWatching_ = false;
    bool isAlone_ = false;  ///< the player has turned away during the film
};

}  // namespace Norvane::Domain::Bonuses
