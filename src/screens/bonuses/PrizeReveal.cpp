/*
 * Creates the chest game in the given item, waits until its prize is collected, and only then
 * claims the prize. The balance button stays disabled from the start until the claim has settled.
 */
#include "screens/bonuses/PrizeReveal.h"

#include "base/time/Within.h"
#include "screens/bonuses/Claims.h"
#include "ui/core/QmlHost.h"
#include "ui/widgets/chests/MiniGameView.h"

namespace Norvane::UI::Bonuses {

using namespace Domain::Services::NotificationService;

PrizeReveal::PrizeReveal(Base::Scope& scope, std::shared_ptr<QmlHost> host, std::shared_ptr<Base::Clock> clock,
                         std::shared_ptr<INotificationService> notifications)
    : scope_(scope), host_(std::move(host)), clock_(std::move(clock)), notifications_(std::move(notifications))
{
}

Base::Task<bool> PrizeReveal::Show(Chests chests, std::shared_ptr<Domain::Bonuses::RevealedPrize> prize,
                                   QPointer<QQuickItem> place, QPointer<Widgets::MyBalance> balance)
{
    auto* reveal = host_->Create<Widgets::MiniGameView>(QStringLiteral("ChestReveal"), scope_, place);
    reveal->setSize(place->size());
    balance->EnableBalanceButton(false);
    // The task is made before the game is shown, so that the collecting cannot be missed.
    const auto landed = reveal->OnCollect().AsTask();
    reveal->Show(chests.make, chests.prize, chests.all, balance->GetBalanceAmountTextPos());
    co_await landed;
    const auto claimed = Claim(prize->Claim());
    const bool isClaimed = co_await claimed;
    // The balance may have been destroyed during the waits, so it is tested again here.
    if (balance)
        balance->EnableBalanceButton(true);
    co_return isClaimed;
}

// Waits twice for the same claim: first up to the limit, with a toast on failure, then for as long
// as it takes. A claim that succeeds late still gives true, even though the toast has been shown.
Base::Task<bool> PrizeReveal::Claim(Base::Task<> claim)
{
    try {
        const auto answer = Base::Within(clock_, patience, claim);
        co_await answer;
        co_return true;
    } catch (const Base::Exception&) {
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
    }
    // It may still wait for the connection.
    try {
        co_await claim;
        co_return true;
    } catch (const Base::Exception&) {
        co_return false;
    }
}

}  // namespace Norvane::UI::Bonuses
