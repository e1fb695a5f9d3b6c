/*
 * Declares the class that takes the player from his errand to a match. StartErrand picks one of
 * the ways by the errand's mode and isOnline; StartTraining and StartOnline can also be called
 * directly, and then isOnline plays no part.
 */
#pragma once

#include "screens/doorstep/Errand.h"
#include "base/task/Task.h"
#include "domain/gamesettings/IGameSettingsRepository.h"

namespace Norvane::Domain::PersistentData {
class HomePersistentRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::App {

/// Leads to a match, by way of the same screens as the lobby will.
class GameStarter : public Base::Owner {
public:
    // The methods use these pointers unchecked, so none may be null.
    GameStarter(std::shared_ptr<Errand> errand, std::shared_ptr<UI::Navigation::NavigationService> navigation,
                std::shared_ptr<Domain::GameSettings::IGameSettingsRepository> settings,
                std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home,
                std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user)
        : errand_(std::move(errand)),
          navigation_(std::move(navigation)),
          settings_(std::move(settings)),
          home_(std::move(home)),
          user_(std::move(user))
    {
    }
    // EndLife runs in the destructor's body, while the members below still exist; they are
    // destroyed only after it.
    ~GameStarter() { EndLife(); }

    Base::Task<> StartTraining();
    Base::Task<> StartOnline();
    Base::Task<> StartErrand();

private:
    // Shared, so what another holder changes in it counts at the next start.
    std::shared_ptr<Errand> errand_;
    std::shared_ptr<UI::Navigation::NavigationService> navigation_;
    std::shared_ptr<Domain::GameSettings::IGameSettingsRepository> settings_;
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
};

}  // namespace Norvane::App
