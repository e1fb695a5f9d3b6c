/*
 * Declares the repository of the video ladder, whose public request and timed renewal both lead
 * through request_ to the retrying Request.
 */
#pragma once

#include "application/bonuses/KeptBonus.h"
#include "domain/bonuses/IVideoBonusRepository.h"

namespace Norvane::Application::Bonuses {

/// Asks for a new ladder when the day is over.
class VideoBonusRepository : public Domain::Bonuses::IVideoBonusRepository, public Base::Owner {
public:
    VideoBonusRepository(std::shared_ptr<BonusesRepository> bonuses, std::shared_ptr<Domain::Utils::TimeService> time);

    Base::Observable<Domain::Bonuses::VideoBonus> GetVideoBonus() override;
    Base::Task<Domain::Bonuses::VideoBonus> ClaimVideoBonus(bool useSkippies) override;
    void MakeVideoBonusClaimable() override;
    Base::Task<> RequestVideoBonus() override;

private:
    Base::Task<> Request();

    std::shared_ptr<BonusesRepository> bonuses_;
    // Used for the pauses between tries.
    std::shared_ptr<Base::Clock> clock_;
    Renewal renewal_;
    OneAtATime request_;
    // Its reader looks at the bonus held so far, to carry over a step that was already claimable.
    KeptBonus<Domain::Bonuses::VideoBonus> bonus_;
};

}  // namespace Norvane::Application::Bonuses
