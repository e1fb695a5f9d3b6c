/*
 * Buys one product with chips or with money, depending on its price, and then reports the
 * purchase. Chips go straight to the store repository; money goes through the billing service and
 * then to PaidGoods for delivery. Items whose payment ended unclearly are remembered, so that the
 * next attempt looks for the earlier delivery before it charges again.
 */
#include "domain/store/BuyProductUseCase.h"

#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/store/StoreExceptions.h"

namespace Norvane::Domain::Store {

BuyProductUseCase::BuyProductUseCase(std::shared_ptr<IStoreRepository> repository,
                                     std::shared_ptr<IBillingService> billing, std::shared_ptr<PaidGoods> paidGoods,
                                     std::shared_ptr<Users::ICurrentUserDataRepository> user,
                                     std::shared_ptr<Analytics::IBrazeService> engagement,
                                     std::shared_ptr<Analytics::IPromoOffers> promoOffers)
    : repository_(std::move(repository)),
      billing_(std::move(billing)),
      paidGoods_(std::move(paidGoods)),
      user_(std::move(user)),
      engagement_(std::move(engagement)),
      promoOffers_(std::move(promoOffers))
{
}

Base::Task<Transaction> BuyProductUseCase::Execute(StoreProduct product, PurchaseSource source)
{
    const auto price = product.PriceToPay();
    if (!price)
        throw PurchaseFailedException();
    const auto purchase = price->IsChips() ? BuyWithChips(product.item.id, static_cast<int>(price->amount), source)
                                           : BuyWithMoney(product, source);
    const Transaction transaction = co_await purchase;
    // Only a name changer with a transaction id is noted for the user; an empty id is skipped.
    if (product.item.type == Items::ItemType::NameChanger && !transaction.transactionId.isEmpty())
        user_->AddUsernameChange(transaction.transactionId);
    // Nobody waits for those who only want to know.
    engagement_->SendEvent(QStringLiteral("PurchaseCompleted"), {{QStringLiteral("productID"), product.item.id}})
        .Forget();
    promoOffers_->OnConversion(product.item.id);
    co_return transaction;
}

Base::Task<Transaction> BuyProductUseCase::BuyWithChips(QString itemId, int price, PurchaseSource source)
{
    const auto wallet = user_->Wallet().Latest();
    // A wallet that has not arrived yet counts as 0 chips, so the whole price is then reported as
    // missing.
    const int chips = wallet ? wallet->chips : 0;
    // With 320 chips and a price of 500 the exception carries 180; exactly 500 chips are enough.
    if (chips < price)
        throw Communication::Exceptions::NotEnoughCoinsException(price - chips);
    const InitiatePurchaseRequest request{source, itemId, user_->UserId()};
    co_return co_await repository_->VnkChips(request);
}

Base::Task<Transaction> BuyProductUseCase::BuyWithMoney(StoreProduct product, PurchaseSource source)
{
    if (!billing_->Sells(product))
        throw PurchaseFailedException();
    const QString itemId = product.item.id;
    // A found delivery is returned in place of a new payment. The mark is erased only after the
    // search has ended, so a search that throws leaves it for the next attempt.
    if (unanswered_.contains(itemId)) {
        const auto earlier = co_await paidGoods_->FindDelivery(itemId);
        unanswered_.erase(itemId);
        if (earlier)
            co_return co_await *earlier;
    }
    Payment payment;
    try {
        // The hold lives as long as the try block, so it is gone before Deliver runs, and also
        // when Pay throws.
        const Base::Hold paying(*this, paidGoods_->LeaveToShop(itemId));
        payment = co_await billing_->Pay(product, user_->CurrentUserId());
    } catch (const PurchaseCancelledException&) {
        // This handler must stand before the general one, which would mark a cancelled purchase as
        // unanswered.
        throw;
    } catch (const PurchasePendingException&) {
        paidGoods_->AwaitMore();
        throw;
    } catch (const Base::Exception&) {  // money may come also when the shop could not say so
        unanswered_.insert(itemId);
        paidGoods_->AwaitMore();
        throw;
    }
    co_return co_await paidGoods_->Deliver(payment, source);
}

}  // namespace Norvane::Domain::Store
