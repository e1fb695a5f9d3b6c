/*
 * Declares the registration calendar: its state as an observable, its claim as a task, and a
 * direct check whether a reward can be claimed now.
 */
#pragma once

#include "application/bonuses/KeptBonus.h"
#include "domain/bonuses/IRegAdventBonusRepository.h"

namespace Norvane::Application::Bonuses {

/// Turns the calendar's days by itself: the next one opens, and the whole ends, when the server has said so.
class RegAdventBonusRepository : public Domain::Bonuses::IRegAdventBonusRepository, public Base::Owner {
public:
    RegAdventBonusRepository(std::shared_ptr<BonusesRepository> bonuses,
                             std::shared_ptr<BestHttp::BestHttpRepository> repository,
                             std::shared_ptr<Domain::Utils::TimeService> time);

    Base::Observable<Domain::Bonuses::RegAdventBonus> GetRegAdventBonus(bool force) override;
    Base::Task<Domain::Bonuses::RegAdventBonusReward> ClaimRegAdventBonus() override;
    bool IsBonusClaimable() const override;

private:
    void SetAlarms(const Domain::Bonuses::RegAdventBonus& bonus);
    // Does nothing while no bonus is known or the bonus has no model.
    void Change(const std::function<void(Domain::Bonuses::RegAdventBonusModel&)>& change);

    std::shared_ptr<BonusesRepository> bonuses_;
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    // Both are made from the member time_, as the constructor's parameter has been moved from by
    // then, so time_ must stay declared above them. In the same way bonus_ needs bonuses_.
    Domain::Utils::ServerAlarm expiry_, nextReward_;
    KeptBonus<Domain::Bonuses::RegAdventBonus> bonus_;
};

}  // namespace Norvane::Application::Bonuses
