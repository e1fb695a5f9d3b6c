#pragma once

#include "base/task/Owner.h"

#include <memory>

namespace Norvane::Domain::Ads {
class GetGameBannerInfoUseCase;
class IAdsService;
}  // namespace Norvane::Domain::Ads
namespace Norvane::Domain::Membership {
class IMembershipRepository;
}
namespace Norvane::Domain::Utils {
class VipUtil;
}
namespace Norvane::Games::Tessellar {
class Gameplay;
}

namespace Norvane::Games::Match {

/// The advertisement at the foot of a match's table, until the match ends or the player becomes a VIP.
class TableBanner : public Base::Owner {
public:
    TableBanner(std::shared_ptr<Domain::Ads::GetGameBannerInfoUseCase> info,
                std::shared_ptr<Domain::Ads::IAdsService> ads,
                std::shared_ptr<Domain::Membership::IMembershipRepository> membership,
                std::shared_ptr<Domain::Utils::VipUtil> vipUtil);
    ~TableBanner();

    /// Decides whether there is one; the table makes room for it.
    void Show(Tessellar::Gameplay& table);
    void Remove();

private:
    std::shared_ptr<Domain::Ads::GetGameBannerInfoUseCase> info_;
    std::shared_ptr<Domain::Ads::IAdsService> ads_;
    bool isShown_ = false;
    Base::Disposable availability_;  ///< the table makes room while it is there
};

}  // namespace Norvane::Games::Match
