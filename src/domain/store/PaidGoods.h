#pragma once

#include "base/reactive/Subject.h"
#include "base/time/Clock.h"
#include "domain/analytics/IAnalyticsService.h"
#include "domain/store/IStoreRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <map>
#include <set>

namespace Norvane::Domain::Store {

/// Sees to it that the player gets what he has paid for with money: at once, or as soon as the backend can be reached
/// again, also when the game has ended in between.
class PaidGoods : public Base::Owner {
public:
    PaidGoods(std::shared_ptr<IBillingService> billing, std::shared_ptr<IStoreRepository> repository,
              std::shared_ptr<Users::ICurrentUserDataRepository> user,
              std::shared_ptr<Analytics::IAnalyticsService> analytics, std::shared_ptr<Base::Clock> clock);

    /// A PurchasePendingException says that the goods will come later.
    Base::Task<Transaction> Deliver(Payment payment, PurchaseSource source);
    /// Until the handle ends the shop is taking money for the item, and says itself what has become of it.
    [[nodiscard]] Base::Disposable LeaveToShop(const QString& itemId);
    /// Looks for payments whose goods never came.
    Base::Task<> DeliverUnfinished();
    /// The delivery of what an earlier payment for the item has brought, which ends the search; nothing when there was
    /// no such payment. Fails with a PurchaseFailedException when the shop cannot be asked.
    Base::Task<std::optional<Base::Task<Transaction>>> FindDelivery(QString itemId);
    /// Something is still on its way, the money or the goods: looks for it from time to time.
    void AwaitMore(Base::Milliseconds untilNextLook = std::chrono::minutes(1));
    /// Goods that have come by themselves.
    Base::Observable<Transaction> OnLateDelivery() const { return lateDelivery_; }

private:
    std::shared_ptr<IBillingService> billing_;
    std::shared_ptr<IStoreRepository> repository_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Analytics::IAnalyticsService> analytics_;
    std::shared_ptr<Base::Clock> clock_;
    Base::Disposable nextLook_;
    Base::Subject<Transaction> lateDelivery_;
    std::map<QString, PurchaseSource> sources_;  ///< of payments whose goods are late
    std::set<QString> underWay_;                 ///< payments that are being handed in
    std::set<QString> delivered_;                ///< those whose goods have come
    QString atTheTill_;                          ///< the item that is being paid for
    QString wanted_;                             ///< the item whose payment is being looked for
    std::optional<Base::Task<Transaction>> wantedDelivery_;
    bool isLooking_ = false;
    Base::Subject<> looked_;
};

}  // namespace Norvane::Domain::Store
