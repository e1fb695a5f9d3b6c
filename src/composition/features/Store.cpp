/*
 * Brings together what buying and donating need. Billing is bound for the application, the
 * products, purchases and donations for the player, and the cashier for the scene, where it is
 * marked AtStart. The store's route also takes a new payload and may be opened from outside, while
 * the route for sending donations does neither.
 */
#include "application/config/ApplicationConfigService.h"
#include "application/store/DonationsRepository.h"
#include "application/store/StoreRepository.h"
#include "composition/Feature.h"
#include "domain/donations/DonateProductUseCase.h"
#include "domain/persistentdata/PurchasesPersistentRepository.h"
#include "domain/store/BuyProductUseCase.h"
#include "domain/store/GetStoreProductsUseCase.h"
#include "infrastructure/billing/DesktopBilling.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/store/Cashier.h"
#include "screens/store/RegisterTypes.h"

namespace Norvane::Composition {

using namespace Domain::Donations;
using namespace Domain::Store;

const RegisteredFeature store({
    .types = UI::Store::RegisterTypes,
    .application =
        [](Base::Scope& scope) {
            // Given as a factory so that the configuration is read when the address is made, not
            // while the bindings are listed.
            scope.Bind<Infrastructure::Billing::TillAddress>([](Base::Scope& inner) {
                const auto config = inner.Resolve<Application::Config::ApplicationConfigService>();
                const bool hasTill = config->Environment() == u"development";
                // Just the "development" environment gets an address: the base URL with the path
                // put straight after it. The path brings its own slash, so a base URL that ended
                // in one would lead to two in a row. Elsewhere the address stays empty.
                return std::make_shared<Infrastructure::Billing::TillAddress>(
                    hasTill ? config->Config().baseUrl + QStringLiteral("/standin/till") : QString());
            });
            scope.BindTo<IBillingService, Infrastructure::Billing::DesktopBilling>();
        },
    .player =
        [](Base::Scope& scope) {
            scope.Bind<Domain::PersistentData::PurchasesPersistentRepository>();
            scope.BindTo<IStoreRepository, Application::Store::StoreRepository>();
            scope.Bind<GetStoreProductsUseCase>();
            scope.Bind<PaidGoods>();
            scope.Bind<BuyProductUseCase>();
            scope.BindTo<IDonationsRepository, Application::Store::DonationsRepository>();
            scope.Bind<DonateProductUseCase>();
        },
    .scene = [](Base::Scope& scope) { scope.Bind<UI::Store::Cashier>().AtStart(); },
    .routes = {{.path = UI::Lobby::Places::store.Path(),
                .view = QStringLiteral("Store"),
                .takesNewPayload = true,
                .openFromOutside = true},
               {.path = UI::Lobby::Places::sendDonations.Path(), .view = QStringLiteral("SendDonations")}},
});

}  // namespace Norvane::Composition
