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

#include <QQmlEngine>

namespace Norvane::Composition {

namespace Places = UI::Lobby::Places;

const RegisteredFeature membership({
    .types =
        [] {
            qmlRegisterType<UI::Membership::VipPopupView>("Norvane", 1, 0, "VipPopupView");
            qmlRegisterType<UI::Membership::VipProductView>("Norvane", 1, 0, "VipProductView");
            qmlRegisterType<UI::Membership::XpBoostersView>("Norvane", 1, 0, "XpBoostersView");
            qmlRegisterType<UI::Offers::EngagementImageView>("Norvane", 1, 0, "EngagementImageView");
            qmlRegisterType<UI::Offers::NotEnoughCoinsView>("Norvane", 1, 0, "NotEnoughCoinsView");
            qmlRegisterType<UI::Offers::PromoOffersView>("Norvane", 1, 0, "PromoOffersView");
        },
    .player = [](Base::Scope& scope) { scope.Bind<Domain::Store::GetNotEnoughCoinsProductUseCase>(); },
    .routes = {{.path = Places::vipPopup.Path(), .view = QStringLiteral("VipPopup")},
               {.path = Places::notEnoughCoins.Path(), .view = QStringLiteral("NotEnoughCoins")}},
});

}  // namespace Norvane::Composition
