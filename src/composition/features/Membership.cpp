// The VIP club, and what the game offers to those who lack something.

#include "composition/Feature.h"
#include "domain/store/GetNotEnoughCoinsProductUseCase.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/membership/VipPopupView.h"
#include "screens/membership/VipProductView.h"
#include "screens/membership/XpBoostersView.h"
#include "screens/offers/EngagementImageView.h"
#include "screens/offers/NotEnoughCoinsView.h"
#include "screens/offers/PromoOffersView.h"
#include "ui/core/RegisterType.h"

namespace Norvane::Composition {

namespace Places = UI::Lobby::Places;

// Takes effect through its constructor: a const at namespace scope has internal linkage, so no
// other file can refer to it by name. Path() is called while this object is being built, so the
// places must be usable that early.
const RegisteredFeature membership({
    .types =
        [] {
            // These names end in View, while the routes below say VipPopup and NotEnoughCoins.
            // They are two separate sets of plain strings, so the compiler does not notice when
            // one is renamed and the other is not.
            UI::RegisterType<UI::Membership::VipPopupView>("VipPopupView");
            UI::RegisterType<UI::Membership::VipProductView>("VipProductView");
            UI::RegisterType<UI::Membership::XpBoostersView>("XpBoostersView");
            UI::RegisterType<UI::Offers::EngagementImageView>("EngagementImageView");
            UI::RegisterType<UI::Offers::NotEnoughCoinsView>("NotEnoughCoinsView");
            UI::RegisterType<UI::Offers::PromoOffersView>("PromoOffersView");
        },
    .player = [](Base::Scope& scope) { scope.Bind<Domain::Store::GetNotEnoughCoinsProductUseCase>(); },
    .routes = {{.path = Places::vipPopup.Path(), .view = QStringLiteral("VipPopup")},
               {.path = Places::notEnoughCoins.Path(), .view = QStringLiteral("NotEnoughCoins")}},
});

}  // namespace Norvane::Composition
