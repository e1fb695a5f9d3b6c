/*
 * Joins the banner's state with the readiness of a rewarded video into one stream of yes and no.
 */
#pragma once

#include "domain/ads/IAdsService.h"
#include "domain/bonuses/IVideoDeltaBannerRepository.h"

namespace Norvane::Domain::Bonuses {

/// Whether a banner can offer chips for a film now.
class IsVideoDeltaBannerReadyUseCase {
public:
    IsVideoDeltaBannerReadyUseCase(std::shared_ptr<IVideoDeltaBannerRepository> repository,
                                   std::shared_ptr<Ads::IAdsService> ads)
        : repository_(std::move(repository)), ads_(std::move(ads))
    {
    }

    Base::Observable<bool> Execute() const
    {
        // Nothing comes out until both sources have given a value. After that a change on either
        // side is weighed anew, and only a changed answer is passed on.
        return Base::CombineLatest(repository_->GetVideoDeltaBanner(), ads_->GetRewardedVideoReadyObservable())
            .Select([](const auto& now) { return std::get<0>(now).CanBeClaimed() && std::get<1>(now); })
            .DistinctUntilChanged();
    }

private:
    std::shared_ptr<IVideoDeltaBannerRepository> repository_;
    std::shared_ptr<Ads::IAdsService> ads_;
};

}  // namespace Norvane::Domain::Bonuses
