#pragma once

#include "domain/core/UseCaseRunner.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/store/BuyProductUseCase.h"

#include <set>

namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::UI::Widgets {
class GlobalLoaderService;
}

namespace Norvane::UI::Store {

/// Sells products to the player, whichever screen offers them, with all that he sees of it: the loader, the way to more
/// chips, and what went wrong. The screen may close meanwhile.
class Cashier : public Base::Owner {
public:
    Cashier(std::shared_ptr<Domain::Store::BuyProductUseCase> buy, std::shared_ptr<Domain::Store::PaidGoods> paidGoods,
            std::shared_ptr<Domain::Core::UseCaseRunner> runner,
            std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
            std::shared_ptr<Domain::Main::IMetagameNavigator> navigator,
            std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications,
            std::shared_ptr<Widgets::GlobalLoaderService> loader);

    /// Whether the product is the player's now.
    Base::Task<bool> Buy(Domain::Store::StoreProduct product, Domain::Store::PurchaseSource source = {});
    /// What he is about to get, if all goes well.
    Base::Observable<Domain::Store::StoreProduct> OnSelling() const { return selling_; }
    /// Everything that he has got, also what had been paid for earlier.
    Base::Observable<Domain::Store::StoreProduct> OnProductBought() const { return bought_; }

private:
    using ToastType = Domain::Services::NotificationService::ToastType;

    Base::Task<> Sell(Domain::Store::StoreProduct product, Domain::Store::PurchaseSource source);

    std::shared_ptr<Domain::Store::BuyProductUseCase> buy_;
    std::shared_ptr<Domain::Core::UseCaseRunner> runner_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Widgets::GlobalLoaderService> loader_;
    std::set<QString> unanswered_;  ///< items that may have been sold, for all the player knows
    bool isSelling_ = false;
    Base::Subject<Domain::Store::StoreProduct> selling_;
    Base::Subject<Domain::Store::StoreProduct> bought_;
};

}  // namespace Norvane::UI::Store
