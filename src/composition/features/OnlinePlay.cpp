/*
 * Puts together what a match against others needs: its settings, the services that set it up and
 * play it, and the navigator that leads to it. Everything is bound at the scene stage, and the
 * feature adds no views or routes of its own.
 */
#include "application/gamesettings/GameSettingsRepository.h"
#include "composition/Feature.h"
#include "domain/ads/GetGameBannerInfoUseCase.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/gamesetup/client/ClientGameService.h"
#include "domain/gamesetup/gamesplayclient/GamesPlayClientService.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "screens/match/GameSetupNavigator.h"

namespace Norvane::Composition {

using namespace Domain::GameSetup;

const RegisteredFeature onlinePlay({
    .scene =
        [](Base::Scope& scope) {
            scope.Bind<Domain::PersistentData::HomePersistentRepository>();
            scope.Bind<Domain::GameSettings::CurrentMatch>();
            scope.BindTo<Domain::GameSettings::IGameSettingsRepository,
                         Application::GameSettings::GameSettingsRepository>();
            // The interface comes from Domain::GameSetup through the using directive above, the
            // implementation from the screens. Game and Games are thus different namespaces, and
            // domain code can ask for navigation without including a screen.
            scope.BindTo<Game::IGameSetupNavigator, Games::Match::GameSetupNavigator>();
            scope.BindTo<Client::IClientGameService, Client::ClientGameService>();
            scope.Bind<Room::RoomFactory>();
            scope.BindTo<GamesPlayClient::IGamesPlayClientService, GamesPlayClient::GamesPlayClientService>();
            scope.Bind<Domain::Ads::GetGameBannerInfoUseCase>();
        },
});

}  // namespace Norvane::Composition
