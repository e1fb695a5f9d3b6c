#pragma once

#include "domain/authentication/IPlayGamesService.h"
#include "infrastructure/authentication/IGoogleSignInSdk.h"

namespace Norvane::Infrastructure {
struct BuildKeys;
}

namespace Norvane::Infrastructure::Authentication {

/// Google accounts, in builds whose backend Google knows.
class PlayGamesService : public Domain::Authentication::IPlayGamesService, public Base::Owner {
public:
    PlayGamesService(std::shared_ptr<IGoogleSignInSdk> sdk, std::shared_ptr<BuildKeys> keys);

    bool IsAvailable() const override;
    Base::Task<PlayGamesUser> GetPlayGamesUser() override;
    void LogOut() override;

private:
    std::shared_ptr<IGoogleSignInSdk> sdk_;
    std::shared_ptr<BuildKeys> keys_;
    bool hasAsked_ = false;  ///< since the game has started
};

}  // namespace Norvane::Infrastructure::Authentication
