/*
 * Adds the social screens and one route to them, which may be opened from outside and names home
 * as its way back.
 */
#include "composition/Feature.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/social/RegisterTypes.h"

namespace Norvane::Composition {

const RegisteredFeature social({
    .types = UI::Social::RegisterTypes,
    .routes = {{.path = UI::Lobby::Places::social.Path(),
                .view = QStringLiteral("Social"),
                .openFromOutside = true,
                .goBackPath = UI::Lobby::Places::home.Path()}},
});

}  // namespace Norvane::Composition
