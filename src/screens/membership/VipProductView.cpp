/*
 * Fills the store's membership card and sells what it shows. Load fetches the product and derives
 * length, price and currency from it; it runs at the start, again when the user's data is
 * restored, and after a purchase that did not go through. The player's own membership follows a
 * separate stream, which sets the VIP state and the remaining time.
 */
#include "screens/membership/VipProductView.h"

#include "base/injection/Scope.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/profile/TimeLeftText.h"
#include "screens/store/Cashier.h"
#include "screens/store/ProductLooks.h"

namespace Norvane::UI::Membership {

using MembershipRecord = Domain::Membership::Membership;

namespace {
constexpr int day = 86400;
}

void VipProductView::Construct(Base::Scope& scope)
{
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    products_ = scope.Resolve<Domain::Store::GetStoreProductsUseCase>();
    cashier_ = scope.Resolve<Store::Cashier>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    vipUtil_ = scope.Resolve<Domain::Utils::VipUtil>();
    const auto membership = scope.Resolve<Domain::Membership::IMembershipRepository>()->GetMembership();
    Own(membership.SafeSubscribe([this](const MembershipRecord& now) { SetIsVip(vipUtil_->IsVip(now)); }));
    // Each new membership switches to its own countdown and drops the one before, so an extended
    // membership is not overwritten by the old time.
    Own(membership.SelectSwitch([this](const MembershipRecord& now) { return vipUtil_->GetVipTimeLeftObservable(now); })
            .SafeSubscribe([this](std::chrono::seconds left) {
                SetTimeLeft(Profile::TimeLeftText(vipUtil_->GetVipTimeSpanDeconstructed(left), *localization_,
                                                  Profile::SecondUnit::NextThatIsThere));
            }));
    Own(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->OnRestored().SafeSubscribe(
        [this] { Load().Forget(); }));
    Load().Forget();
}

Base::Task<> VipProductView::Load()
{
    const auto store = products_->Execute();
    product_ = (co_await store).vipProduct;
    // A missing product and one without a price end alike: the card has nothing to sell, and the
    // length and price set earlier stay as they were.
    const auto price = product_ ? product_->PriceToPay() : std::nullopt;
    SetHasProduct(price.has_value());
    if (!price)
        co_return;
    SetOfferDays(product_->item.lifeTime.value_or(0) / day);
    SetPrice(Store::PriceText(*price));
    SetIsPaidWithChips(price->IsChips());
}

Base::Task<> VipProductView::BuyMembership()
{
    // Until a load has stored a product there is nothing to hand to the cashier, so the call does
    // nothing.
    if (!product_)
        co_return;
    const auto purchase = cashier_->Buy(*product_);
    if (const bool isBought = co_await purchase; !isBought)
        co_await Load();  // it may cost something else by now
}

void VipProductView::NavigateToVIPInfo() { navigator_->GoToVipPopup(false).Forget(); }

}  // namespace Norvane::UI::Membership

#include "moc_VipProductView.cpp"
