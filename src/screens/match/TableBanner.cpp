/*
 * Puts an advertisement under a match's table and tells the table how much room it needs. Show
 * asks whether a banner is due, passes its availability and height on to the table, and then
 * requests it. Remove ends both, either when the membership turns VIP or on destruction.
 */
#include "screens/match/TableBanner.h"

#include "domain/ads/GetGameBannerInfoUseCase.h"
#include "domain/ads/IAdsService.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/utils/VipUtil.h"
#include "game/table/Gameplay.h"

namespace Norvane::Games::Match {

TableBanner::TableBanner(std::shared_ptr<Domain::Ads::GetGameBannerInfoUseCase> info,
                         std::shared_ptr<Domain::Ads::IAdsService> ads,
                         std::shared_ptr<Domain::Membership::IMembershipRepository> membership,
                         std::shared_ptr<Domain::Utils::VipUtil> vipUtil)
    : info_(std::move(info)), ads_(std::move(ads))
{
    Own(membership->GetMembership().SafeSubscribe([this, vipUtil](const Domain::Membership::Membership& current) {
        if (vipUtil->IsVip(current))
            Remove();
    }));
}

TableBanner::~TableBanner()
{
    EndLife();
    Remove();
}

void TableBanner::Show(Tessellar::Gameplay& table)
{
    const Domain::Ads::BannerAdInfo info = info_->Execute();
    isShown_ = info.shouldShow;
    if (!isShown_) {
        table.SetAdBannerInfo({});
        return;
    }
    availability_ = ads_->IsBannerAvailable().SafeSubscribe([&table, info](bool isThere) {
        table.SetAdBannerInfo({isThere, info.height});
    });
    ads_->ShowBanner();
}

void TableBanner::Remove()
{
    // The flag is cleared as it is read, so a removal for a VIP followed by the destructor
    // destroys the banner once.
    if (!std::exchange(isShown_, false))
        return;
    ads_->DestroyBanner();
    availability_.Dispose();
}

}  // namespace Norvane::Games::Match
