/*
 * Adds the views and routes for the player's own profile and for those of others. The navigator
 * between them is bound per scene, while the gestures service is bound for the application and so
 * does not depend on a scene or a player.
 */
#include "composition/Feature.h"
#include "screens/profile/ProfileNavigator.h"
#include "screens/profile/ProfilePlaces.h"
#include "screens/profile/RegisterTypes.h"
#include "ui/gestures/GesturesService.h"

namespace Norvane::Composition {

const RegisteredFeature profile({
    .types = UI::Profile::RegisterTypes,
    .application = [](Base::Scope& scope) { scope.Bind<UI::Gestures::GesturesService>(); },
    .scene = [](Base::Scope& scope) { scope.Bind<UI::Profile::ProfileNavigator>(); },
    .routes = {{.path = UI::Profile::Places::myProfile.Path(), .view = QStringLiteral("MyProfile")},
               {.path = UI::Profile::Places::othersProfile.Path(), .view = QStringLiteral("OthersProfile")}},
});

}  // namespace Norvane::Composition
