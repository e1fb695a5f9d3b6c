/*
 * Declares the cashback bonus as observables for its state and its desync, and as tasks that claim
 * or refresh it. The state lives in cashback_, and isStale_ only adds whether the last refresh
 * failed.
 */
#pragma once

#include "application/bonuses/KeptBonus.h"
#include "domain/bonuses/ICashbackRepository.h"

namespace Norvane::Application::Bonuses {

class CashbackRepository : public Domain::Bonuses::ICashbackRepository, public Base::Owner {
public:
    CashbackRepository(std::shared_ptr<BonusesRepository> bonuses,
                       std::shared_ptr<BestHttp::BestHttpRepository> repository,
                       std::shared_ptr<Domain::Utils::TimeService> time);

    Base::Observable<Domain::Bonuses::Cashback> GetCashback() override { return cashback_.Get(); }
    Base::Observable<bool> GetDesync() override;
    Base::Task<Domain::Bonuses::Cashback> ClaimCashback() override;
    Base::Task<> RequestCashback() override;

private:
    Base::Task<> Request();

    std::shared_ptr<BonusesRepository> bonuses_;
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    // Made from the member bonuses_, since the constructor's parameter is moved from by then, so
    // bonuses_ must stay declared above it.
    KeptBonus<Domain::Bonuses::Cashback> cashback_;
    Base::ReactiveProperty<bool> isStale_;
    OneAtATime request_;
};

}  // namespace Norvane::Application::Bonuses
