/*
 * Runs one sale at a time and turns its outcome into what the player sees. Buy announces the
 * product, shows the loader and lets Sell do the purchase; success is announced to the listeners,
 * while failures become a toast or the way to more coins. Items whose sale got no answer are
 * remembered, and Sell fetches the player's data before it tries them again.
 */
#include "screens/store/Cashier.h"

#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/store/StoreExceptions.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

namespace Norvane::UI::Store {

using namespace Domain::Services::NotificationService;
using namespace Domain::Store;

Cashier::Cashier(std::shared_ptr<BuyProductUseCase> buy, std::shared_ptr<PaidGoods> paidGoods,
                 std::shared_ptr<Domain::Core::UseCaseRunner> runner,
                 std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                 std::shared_ptr<Domain::Main::IMetagameNavigator> navigator,
                 std::shared_ptr<INotificationService> notifications,
                 std::shared_ptr<Widgets::GlobalLoaderService> loader)
    : buy_(std::move(buy)),
      runner_(std::move(runner)),
      user_(std::move(user)),
      navigator_(std::move(navigator)),
      notifications_(std::move(notifications)),
      loader_(std::move(loader))
{
    // Goods delivered late are announced as bought without having been announced as selling. A
    // transaction without a product is passed over.
    Own(paidGoods->OnLateDelivery().SafeSubscribe([this](const Transaction& transaction) {
        if (transaction.product)
            bought_.OnNext(*transaction.product);
    }));
}

Base::Task<bool> Cashier::Buy(StoreProduct product, PurchaseSource source)
{
    // A second call leaves here before `end` exists, so it can't reset the flag of the sale that
    // is still running.
    if (std::exchange(isSelling_, true))
        co_return false;
    const Base::Finally end(*this, [this] { isSelling_ = false; });
    const Base::Hold wait(*this, loader_->Show());
    selling_.OnNext(product);
    // A handler can't contain co_await, so the handlers only note what happened and the rest is
    // done after them.
    int missingCoins = 0;
    std::optional<ToastType> problem;
    try {
        // Sell gets a copy, as the product is needed again for the announcement and for the
        // handlers.
        co_await Sell(product, source);
        bought_.OnNext(product);
        co_return true;
    } catch (const Domain::Communication::Exceptions::NotEnoughCoinsException& short_) {
        missingCoins = short_.MissingCoins;
    } catch (const PurchaseCancelledException&) {
    } catch (const PurchasePendingException&) {
        problem = ToastType::FinishingPurchases;
    } catch (const Base::ConnectionException&) {  // it may have been sold all the same
        unanswered_.insert(product.item.id);
        problem = ToastType::Error;
    } catch (const PurchaseFailedException&) {
        problem = ToastType::PurchaseFailed;
    } catch (const Base::Exception& error) {
        // Handlers are tried from the top, so this one must stay last: it takes whatever the
        // others did not name.
        Base::Log::Exception(error);
        problem = ToastType::PurchaseFailed;
        user_->FetchAllUserData().Forget();  // he may own something else than we think
    }
    if (problem)
        notifications_->ShowToast(*problem,
                                  *problem == ToastType::FinishingPurchases ? ToastClass::Info : ToastClass::Error);
    if (missingCoins > 0)
        co_await navigator_->GoToNotEnoughCoinsView(missingCoins);
    co_return false;
}

/// What may have been sold is not sold again before the player can see whether he has it.
Base::Task<> Cashier::Sell(StoreProduct product, PurchaseSource source)
{
    // The mark goes only after the fetch has succeeded. If the fetch throws, nothing is bought and
    // the next try fetches again.
    if (unanswered_.contains(product.item.id)) {
        co_await user_->FetchAllUserData();
        unanswered_.erase(product.item.id);
    }
    const auto purchase = runner_->Run(buy_, product, source);
    co_await purchase;
}

}  // namespace Norvane::UI::Store
