/*
 * Serves the social progressive bonus from bonus_, the KeptBonus that reads and claims work on.
 * RequestSocialProgressiveBonus passes straight through to its Fetch and adds nothing of its own.
 */
#pragma once

#include "application/bonuses/KeptBonus.h"
#include "domain/bonuses/ISocialProgressiveBonusRepository.h"

namespace Norvane::Application::Bonuses {

/// Asks for a new trail when the old one is over.
class SocialProgressiveBonusRepository : public Domain::Bonuses::ISocialProgressiveBonusRepository, public Base::Owner {
public:
    SocialProgressiveBonusRepository(std::shared_ptr<BonusesRepository> bonuses,
                                     std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                     std::shared_ptr<Domain::Utils::TimeService> time);

    Base::Observable<Domain::Bonuses::SocialProgressiveBonus> GetSocialProgressiveBonus() override;
    Base::Task<Domain::Bonuses::SocialProgressiveBonus> ClaimSocialProgressiveBonus() override;
    Base::Task<> RequestSocialProgressiveBonus() override { return bonus_.Fetch(); }

private:
    std::shared_ptr<BonusesRepository> bonuses_;
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    // Declared ahead of bonus_, so it is built first and destroyed last. A callback given to it
    // that touches bonus_ must not run while the constructor is still at work.
    Renewal renewal_;
    KeptBonus<Domain::Bonuses::SocialProgressiveBonus> bonus_;
};

}  // namespace Norvane::Application::Bonuses
