#pragma once

#include "base/task/Owner.h"
#include "base/task/Task.h"

#include <memory>

namespace Norvane::Base {
class Clock;
class Random;
}  // namespace Norvane::Base
namespace Norvane::Domain::Ads {
class IAdsClient;
class IAdsRepository;
class IAdsService;
}  // namespace Norvane::Domain::Ads
namespace Norvane::Domain::Services {
class IReachability;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::Domain::Utils {
class VipUtil;
}

namespace Norvane::Domain::Tournaments {

/// The advertisement after a tournament's match. Beginners and VIP players see none, and nobody too many.
class GameOverAdvertisement : public Base::Owner {
public:
    GameOverAdvertisement(std::shared_ptr<Ads::IAdsClient> client, std::shared_ptr<Ads::IAdsService> service,
                          std::shared_ptr<Ads::IAdsRepository> rules,
                          std::shared_ptr<Users::ICurrentUserDataRepository> user,
                          std::shared_ptr<Utils::VipUtil> vipUtil,
                          std::shared_ptr<Services::IReachability> reachability, std::shared_ptr<Base::Clock> clock,
                          std::shared_ptr<Base::Random> random);

    // They end when the player has closed it, or at once; a failure is as if there were none.
    /// Takes its turn among what the lobby has for the player.
    Base::Task<> ShowInLobby(bool isUpToChance);
    /// Between two matches at the same table.
    Base::Task<> ShowAtTable();

private:
    Base::Task<> Show(bool isUpToChance, bool isAtTable);
    Base::Task<bool> IsDue(bool isUpToChance);

    std::shared_ptr<Ads::IAdsClient> client_;
    std::shared_ptr<Ads::IAdsService> service_;
    std::shared_ptr<Ads::IAdsRepository> rules_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Utils::VipUtil> vipUtil_;
    std::shared_ptr<Services::IReachability> reachability_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Base::Random> random_;
};

}  // namespace Norvane::Domain::Tournaments
