/*
 * Sends a gift to one receiver and celebrates it once it is given. The payload names the receiver,
 * Donate checks that a gift may start, and DonateProduct runs the request and shows the outcome.
 * Construct has to come first, since the other steps use what it resolves.
 */
#include "screens/store/SendDonationsView.h"

#include "base/injection/Scope.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/profile/SendDonationsViewPayload.h"
#include "screens/store/PurchaseAnimation.h"
#include "ui/core/QmlHost.h"
#include "ui/navigation/NavigationService.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

namespace Norvane::UI::Store {

void SendDonationsView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    scope_ = &scope;
    host_ = scope.Resolve<QmlHost>();
    donate_ = scope.Resolve<Domain::Donations::DonateProductUseCase>();
    runner_ = scope.Resolve<Domain::Core::UseCaseRunner>();
    firebase_ = scope.Resolve<Domain::Analytics::IFirebaseAnalyticsRepository>();
    loader_ = scope.Resolve<Widgets::GlobalLoaderService>();
}

void SendDonationsView::OnPayload(const std::any& payload)
{
    if (const auto* donations = std::any_cast<Domain::Profile::SendDonationsViewPayload>(&payload)) {
        donatee_ = donations->simpleProfile;
        SetReceiver(donatee_.username.currentUsername);
        SetIsIngame(donations->isIngame);
    }
}

void SendDonationsView::Start()
{
    // The view may be filled before Start or after it, so the opening is counted both by the
    // direct call and by the signal.
    connect(this, &SendDonationsView::isFilledChanged, this, &SendDonationsView::CountOpening);
    CountOpening();
}

void SendDonationsView::CountOpening()
{
    if (isFilled())
        firebase_->SendEvent(QStringLiteral("donate_profile_open"));
}

void SendDonationsView::Donate(DonationsView* donations, const QString& itemId)
{
    // Without a receiver's id, or while another gift is under way, the tap does nothing.
    const auto product = donations->Find(itemId);
    if (product && !donatee_.id.isEmpty() && !isDonating_)
        DonateProduct(*product).Forget();
}

Base::Task<> SendDonationsView::DonateProduct(Domain::Store::StoreProduct product)
{
    // Set before the first co_await, so that a second tap finds it; `end` clears it on each way
    // out, also when the gift has failed.
    isDonating_ = true;
    const Base::Finally end(*this, [this] { isDonating_ = false; });
    const Base::Hold wait(*this, loader_->Show());
    Domain::Donations::DonationsRequest request;
    request.itemId = product.item.id;
    request.receiverId = donatee_.id;
    if (const bool isGiven = co_await OrToast(runner_->Run(donate_, request)); !isGiven)
        co_return;
    // The receiver's profile celebrates VIP days, as soon as the server tells of them.
    const auto navigation = scope_->Resolve<Navigation::NavigationService>();
    if (product.item.type == Domain::Items::ItemType::Vip && navigation->IsModalActive(QStringLiteral("OthersProfile")))
        Exit();
    // True after the Exit above, and also when the view was closed while the request ran: then
    // nothing is left to draw the animation on.
    if (IsLeaving())
        co_return;
    auto* animation = host_->Create<PurchaseAnimation>(QStringLiteral("PurchaseShow"), *scope_, this);
    animation->setSize(size());
    animation->Play(product, donatee_);
}

}  // namespace Norvane::UI::Store

#include "moc_SendDonationsView.cpp"
