/*
 * Turns payments into goods: Deliver redeems one payment, and DeliverUnfinished goes through those
 * that the shop still lists and calls Deliver for what is neither delivered, under way nor at the
 * till. A look starts with the first profile, after a restore, when the timer of AwaitMore fires,
 * or from FindDelivery. Payments are told apart by token, so a look leaves alone one that is
 * already being handed in.
 */
#include "domain/store/PaidGoods.h"

#include "base/log/Log.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/store/StoreExceptions.h"

namespace Norvane::Domain::Store {

namespace {
constexpr Base::Milliseconds longestWait = std::chrono::hours(1);
}

PaidGoods::PaidGoods(std::shared_ptr<IBillingService> billing, std::shared_ptr<IStoreRepository> repository,
                     std::shared_ptr<Users::ICurrentUserDataRepository> user,
                     std::shared_ptr<Analytics::IAnalyticsService> analytics, std::shared_ptr<Base::Clock> clock)
    : billing_(std::move(billing)),
      repository_(std::move(repository)),
      user_(std::move(user)),
      analytics_(std::move(analytics)),
      clock_(std::move(clock))
{
    Own(user_->Profile().Take(1).SafeSubscribe([this](const auto&) {
        AwaitMore();  // money may be on its way since before the game ended
        DeliverUnfinished().Forget();
    }));
    Own(user_->OnRestored().SafeSubscribe([this](const auto&) { DeliverUnfinished().Forget(); }));
}

Base::Task<Transaction> PaidGoods::Deliver(Payment payment, PurchaseSource source)
{
    // Keeps a look that runs meanwhile from handing in the same payment again.
    underWay_.insert(payment.token);
    const Base::Finally end(*this, [this, token = payment.token] { underWay_.erase(token); });
    std::exception_ptr reason = std::make_exception_ptr(PurchasePendingException());
    try {
        const Transaction transaction = co_await repository_->Redeem(payment, source);
        // Noted before the shop is told: if Finish does not get through, the next look repeats
        // Finish alone and redeems nothing.
        delivered_.insert(payment.token);
        billing_->Finish(payment).Forget();
        const QVariantMap sale{{QStringLiteral("productID"), payment.itemId},
                               {QStringLiteral("transactionID"), transaction.transactionId}};
        analytics_->SendEvent(QStringLiteral("clientPurchaseCompleted"), sale).Forget();
        co_return transaction;
    } catch (const Communication::Exceptions::PaymentRequiredException&) {
        reason = std::make_exception_ptr(PurchaseFailedException());  // no such payment has been made
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("paid, but not delivered yet: ") + error.Message());
        // During a look the timer may already hold the next, longer wait; starting anew would put
        // it back to one minute.
        if (!isLooking_ || !nextLook_)
            AwaitMore();
    }
    // A later look redeems with the source of the first attempt instead of the default one.
    sources_[payment.token] = source;
    std::rethrow_exception(reason);
}

void PaidGoods::AwaitMore(Base::Milliseconds untilNextLook)
{
    // The wait doubles from look to look: 1, 2, 4 and so on to 32 and 64 minutes. 64 is over the
    // hour, so no further look follows unless a delivery fails again.
    nextLook_ = clock_->After(untilNextLook, [this, untilNextLook] {
        nextLook_ = {};
        if (untilNextLook < longestWait)
            AwaitMore(untilNextLook * 2);
        DeliverUnfinished().Forget();
    });
}

Base::Disposable PaidGoods::LeaveToShop(const QString& itemId)
{
    atTheTill_ = itemId;
    // The handle may outlive this object, hence the check before the member is touched.
    return Base::Disposable([this, life = GetLife()] {
        if (!life.expired())
            atTheTill_.clear();
    });
}

Base::Task<> PaidGoods::DeliverUnfinished()
{
    // One look at a time: a second caller returns at once, without waiting for the first.
    if (std::exchange(isLooking_, true))
        co_return;
    const Base::Finally end(*this, [this] {
        // Reset before the signal, so that whoever wakes up in FindDelivery can start a look of
        // his own.
        isLooking_ = false;
        looked_.OnNext();
    });
    const std::vector<Payment> payments = co_await billing_->Unfinished(user_->CurrentUserId());
    for (const Payment& payment : payments) {
        if (delivered_.contains(payment.token))  // the shop has not heard of it
            billing_->Finish(payment).Forget();
        if (delivered_.contains(payment.token) || underWay_.contains(payment.token))
            continue;
        if (payment.itemId == atTheTill_) {
            AwaitMore();
            continue;
        }
        const auto delivery = Deliver(payment, sources_[payment.token]);
        try {
            co_await delivery;
        } catch (const Core::Exceptions::DomainException& error) {
            Base::Log::Warning(QStringLiteral("the goods of an earlier payment have not come: ") + error.Message());
        }
        // A failed delivery is kept too, so the one who searches learns of the failure. A second
        // payment for the same item counts as late.
        if (payment.itemId == wanted_ && !wantedDelivery_)
            wantedDelivery_ = delivery;
        else if (!delivery.IsFaulted())
            lateDelivery_.OnNext(delivery.Result());
    }
}

Base::Task<std::optional<Base::Task<Transaction>>> PaidGoods::FindDelivery(QString itemId)
{
    // Set before any waiting, so that a look already running can still pick the item up.
    wanted_ = itemId;
    const Base::Finally end(*this, [this] {
        wanted_.clear();
        wantedDelivery_.reset();
    });
    if (isLooking_)  // perhaps since before the payment: then it takes another look
        co_await looked_.AsObservable().AsTask();
    try {
        if (!wantedDelivery_)
            co_await DeliverUnfinished();
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("whether an earlier payment was made is unknown: ") + error.Message());
        throw PurchaseFailedException();
    }
    // The result is taken before the cleanup above empties the member.
    co_return wantedDelivery_;
}

}  // namespace Norvane::Domain::Store
