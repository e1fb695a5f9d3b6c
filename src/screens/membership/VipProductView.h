#pragma once

#include "domain/membership/IMembershipRepository.h"
#include "domain/store/GetStoreProductsUseCase.h"
#include "domain/utils/VipUtil.h"
#include "ui/core/Widget.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::UI::Store {
class Cashier;
}

namespace Norvane::UI::Membership {

/// The store's card for the VIP membership: for how long it is, what it costs, and how much of his own the player has
/// left. `VipCard` draws it.
class VipProductView : public Widget {
    Q_OBJECT
    /// False while there is nothing to sell.
    NORVANE_VALUE(bool, hasProduct, SetHasProduct)
    NORVANE_VALUE(int, offerDays, SetOfferDays)
    NORVANE_VALUE(QString, price, SetPrice)
    NORVANE_VALUE(bool, isPaidWithChips, SetIsPaidWithChips)
    /// The player's own membership; the bar for it is open while he has one.
    NORVANE_VALUE(bool, isVip, SetIsVip)
    NORVANE_VALUE(QString, timeLeft, SetTimeLeft)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void Buy() { BuyMembership().Forget(); }
    /// What a membership is good for.
    Q_INVOKABLE void NavigateToVIPInfo();

private:
    Base::Task<> Load();
    Base::Task<> BuyMembership();

    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Store::GetStoreProductsUseCase> products_;
    std::shared_ptr<Store::Cashier> cashier_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::Utils::VipUtil> vipUtil_;
    std::optional<Domain::Store::StoreProduct> product_;
};

}  // namespace Norvane::UI::Membership
