// What carries all screens, and what lies over them.

#include "composition/Feature.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/start/StartPlaces.h"
#include "ui/navigation/BackButtonService.h"
#include "ui/navigation/SequenceQueue.h"
#include "ui/popups/FailedScreens.h"
#include "ui/popups/OverlayManagerService.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::Composition {

namespace {

using UI::Navigation::NavigationService;
using UI::Popups::WaysOut;

// Offers two ways out of a screen: beginning anew at the start of the game, and going home to the
// lobby. NavigationService is bound at the application stage below, so it can be resolved from
// this player-stage factory.
std::shared_ptr<WaysOut> MakeWaysOut(Base::Scope& services)
{
    // Held weakly so that the callbacks do not keep the navigation alive once its owner has let it
    // go. Each callback must therefore lock it and cope with finding nothing.
    const std::weak_ptr navigation(services.Resolve<NavigationService>());
    // The first callback drops its task with Forget, so its caller cannot wait for the restart.
    // With the navigation gone it does nothing.
    return std::make_shared<WaysOut>(WaysOut{[navigation] {
                                                 if (const auto alive = navigation.lock())
                                                     alive->BeginAnewAt(UI::Start::Places::appStart).Forget();
                                             },
                                             [navigation] {
                                                 // Here the caller gets the task and can wait for it.
                                                 // With the navigation gone it gets a completed one,
                                                 // so the wait ends at once.
                                                 const auto alive = navigation.lock();
                                                 return alive ? alive->GoTo(UI::Lobby::Places::home)
                                                              : Base::CompletedTask();
                                             }});
}

}  // namespace

const RegisteredFeature screens({
    .application =
        [](Base::Scope& scope) {
            scope.Bind<UI::QmlHost>();
            scope.Bind<UI::Widgets::GlobalLoaderService>();
            scope.Bind<UI::Navigation::ViewQueues>();
            scope.Bind<NavigationService>();
        },
    .player =
        [](Base::Scope& scope) {
            scope.Bind<UI::Widgets::RewardAnimationService>();
            scope.Bind<UI::Widgets::TooltipService>();
            scope.Bind<WaysOut>(MakeWaysOut);
            scope
                .BindTo<Domain::Services::NotificationService::INotificationService, UI::Popups::NotificationService>();
            scope.BindTo<Domain::Services::Overlay::IOverlayManagerService, UI::Popups::OverlayManagerService>();
            // The back button and the failed screens must be listened for before anyone asks for
            // these services, hence AtStart on both.
            scope.Bind<UI::Navigation::BackButtonService>().AtStart();
            scope.Bind<UI::Popups::FailedScreens>().AtStart();
        },
});

}  // namespace Norvane::Composition
