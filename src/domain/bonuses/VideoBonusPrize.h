#pragma once

#include "domain/bonuses/ClaimVideoBonusUseCase.h"
#include "domain/bonuses/WatchVideoBonusUseCase.h"
#include "domain/core/UseCaseRunner.h"

namespace Norvane::Domain::Bonuses {

/// The video bonus's prize between the moment in which the player has earned it and its claim. It is claimed once: when
/// he has seen it, or when he turns away before.
class VideoBonusPrize : public Base::Owner {
public:
    VideoBonusPrize(std::shared_ptr<WatchVideoBonusUseCase> watch, std::shared_ptr<ClaimVideoBonusUseCase> claim,
                    std::shared_ptr<Core::UseCaseRunner> runner)
        : watch_(std::move(watch)), claim_(std::move(claim)), runner_(std::move(runner))
    {
    }

    /// Whether the player has seen the film to its end.
    Base::Task<bool> EarnByFilm();
    /// They are paid with the claim.
    void EarnBySkippies() { Earn({true}); }
    /// The film has been seen, but its claim has failed.
    void EarnAgain() { Earn({false}); }
    /// Ends with the claim's answer, whoever has begun it.
    Base::Task<> Claim();
    /// Nobody is there any more to whom the prize could be shown.
    void TurnAway();

private:
    void Earn(ClaimVideoBonusCommand command);
    Base::Task<> Send(ClaimVideoBonusCommand command);

    std::shared_ptr<WatchVideoBonusUseCase> watch_;
    std::shared_ptr<ClaimVideoBonusUseCase> claim_;
    std::shared_ptr<Core::UseCaseRunner> runner_;
    std::optional<ClaimVideoBonusCommand> earned_;
    bool isWatching_ = false;
    bool isAlone_ = false;  ///< the player has turned away during the film
    Base::Task<> claiming_ = Base::CompletedTask();
};

}  // namespace Norvane::Domain::Bonuses
