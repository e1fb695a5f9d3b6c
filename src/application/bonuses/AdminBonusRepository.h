/*
 * Declares the admin bonus as an observable value plus a claim that yields the bonus as it was
 * when claimed.
 */
#pragma once

#include "application/bonuses/KeptBonus.h"
#include "domain/bonuses/IAdminBonusRepository.h"

namespace Norvane::Application::Bonuses {

class AdminBonusRepository : public Domain::Bonuses::IAdminBonusRepository, public Base::Owner {
public:
    AdminBonusRepository(std::shared_ptr<BonusesRepository> bonuses,
                         std::shared_ptr<BestHttp::BestHttpRepository> repository);

    Base::Observable<Domain::Bonuses::AdminBonus> GetAdminBonus() override { return bonus_.Get(); }
    Base::Task<Domain::Bonuses::AdminBonus> ClaimAdminBonus() override;

private:
    std::shared_ptr<BonusesRepository> bonuses_;
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    // Must stay declared after bonuses_: members are initialised in this order, and the
    // constructor builds bonus_ from it.
    KeptBonus<Domain::Bonuses::AdminBonus> bonus_;
};

}  // namespace Norvane::Application::Bonuses
