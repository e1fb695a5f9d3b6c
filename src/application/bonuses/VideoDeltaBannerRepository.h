/*
 * Declares the repository of the film banner, which keeps one banner and remembers whether it was
 * fetched or only assumed.
 */
#pragma once

#include "application/bonuses/KeptBonus.h"
#include "domain/bonuses/IVideoDeltaBannerRepository.h"

namespace Norvane::Application::Bonuses {

class VideoDeltaBannerRepository : public Domain::Bonuses::IVideoDeltaBannerRepository, public Base::Owner {
public:
    explicit VideoDeltaBannerRepository(std::shared_ptr<BonusesRepository> bonuses);

    Base::Observable<Domain::Bonuses::VideoDeltaBanner> GetVideoDeltaBanner() override;
    Base::Task<Domain::Bonuses::VideoDeltaBanner> ClaimVideoDeltaBanner(bool useSkippies) override;

private:
    Base::Task<> Look();

    std::shared_ptr<BonusesRepository> bonuses_;
    KeptBonus<Domain::Bonuses::VideoDeltaBanner> banner_;
    // Set when an empty banner stands in for a failed fetch; only a successful fetch in Look
    // clears it, not a claim.
    bool isGuessed_ = false;
};

}  // namespace Norvane::Application::Bonuses
