// The very beginning of the game, and the pause while the servers are down.

#include "application/config/ApplicationConfigService.h"
#include "application/firebaselib/FileRemoteConfigClient.h"
#include "application/firebaselib/FirebaseRemoteConfigRepository.h"
#include "application/maintenance/MaintenanceRepository.h"
#include "composition/Feature.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/services/IUrlService.h"
#include "domain/services/LinkInbox.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/start/AppStartUseCase.h"
#include "infrastructure/device/NoAppStore.h"
#include "screens/start/AppStartView.h"
#include "screens/start/DeepLinkService.h"
#include "screens/start/InAppUpdateServices.h"
#include "screens/start/MaintenanceView.h"
#include "screens/start/MaintenanceWarning.h"
#include "screens/start/StartPlaces.h"
#include "ui/core/RegisterType.h"
#include "ui/navigation/NavigationService.h"
#include "ui/widgets/indicators/SplashService.h"

namespace Norvane::Composition {

namespace Places = UI::Start::Places;

namespace {

// Has to run at the player stage: the notification service it resolves is bound there by the
// screens feature, while the app store, the URL service and the navigation are already bound for
// the application.
std::shared_ptr<UI::Start::InAppUpdateServices> MakeUpdates(Base::Scope& scope)
{
    const auto build = scope.Resolve<Application::Config::ApplicationConfigService>();
    // The last argument is true just for an environment named exactly "production". With
    // "development" it is false.
    return std::make_shared<UI::Start::InAppUpdateServices>(
        scope.Resolve<Domain::Services::IAppStore>(), scope.Resolve<Domain::Services::IUrlService>(),
        scope.Resolve<Domain::Services::NotificationService::INotificationService>(),
        scope.Resolve<UI::Navigation::NavigationService>(), build->Environment() == u"production");
}

}  // namespace

// Sets beginsAnew, and its route is the place that the first way out in the screens feature leads
// back to. A change to the appStart path or to this flag therefore also touches how the game
// recovers from failed screens.
const RegisteredFeature start({
    .types =
        [] {
            UI::RegisterType<UI::Start::AppStartView>("AppStartView");
            // Registered here although its route belongs to the maintenance feature below, which
            // registers no types of its own.
            UI::RegisterType<UI::Start::MaintenanceView>("MaintenanceView");
        },
    .application =
        [](Base::Scope& scope) {
            // Other features lean on this binding: the audio service subscribes to its OnPause
            // while being made, and the Sentry configuration service takes it as an argument.
            scope.Bind<Domain::Services::AppLifecycleService>();
            scope.Bind<Domain::Services::LinkInbox>();
            scope.BindTo<Domain::DeepLink::IDeepLinkService, UI::Start::DeepLinkService>();
            scope.BindTo<Domain::Services::IAppStore, Infrastructure::Device::NoAppStore>();
            // The client that supplies the remote values is bound apart from the repository that
            // serves them, so the source can be exchanged without touching the repository or its
            // callers.
            scope.BindTo<Application::FirebaseLib::IRemoteConfigClient,
                         Application::FirebaseLib::FileRemoteConfigClient>();
            scope.BindTo<Domain::Firebase::IRemoteConfigRepository,
                         Application::FirebaseLib::FirebaseRemoteConfigRepository>();
            scope.Bind<UI::Widgets::SplashService>();
        },
    .player =
        [](Base::Scope& scope) {
            scope
                .BindTo<Domain::Maintenance::IMaintenanceRepository, Application::Maintenance::MaintenanceRepository>();
            scope.Bind<UI::Start::InAppUpdateServices>(MakeUpdates);
            // Not marked AtStart, so it comes to life when something resolves it.
            scope.Bind<UI::Start::MaintenanceWarning>();
        },
    .scene = [](Base::Scope& scope) { scope.Bind<Domain::Start::AppStartUseCase>(); },
    .routes = {{.path = Places::appStart.Path(), .view = QStringLiteral("AppStart")}},
    .sceneName = QStringLiteral("APPLICATION_SCENE"),
    .beginsAnew = true,
});

// A feature of its own because the scene name is given per feature and not per route. Moved into
// the list above, this route would come under APPLICATION_SCENE.
const RegisteredFeature maintenance({
    .routes = {{.path = Places::maintenance.Path(), .view = QStringLiteral("Maintenance")}},
    .sceneName = QStringLiteral("MaintenanceScene"),
});

}  // namespace Norvane::Composition
