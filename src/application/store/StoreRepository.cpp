/*
 * Loads the store's products and daily deal, keeps both for a limited time, and sends purchase
 * orders. Reads go through IsFresh first and reach the server only when the kept copy is too old.
 * Both kinds of purchase build their order with PurchaseRequest and end in Settled, which drops
 * the kept data on a refusal and records the transaction on success.
 */
#include "application/store/StoreRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "base/exceptions/ConnectionExceptions.h"
#include "domain/core/exceptions/DomainException.h"

#include <algorithm>

namespace Norvane::Application::Store {

using namespace Domain::Store;
using Domain::Items::ItemType;

namespace {

struct StoreResponse {
    std::vector<StoreProduct> products;
    NORVANE_RECORD(StoreResponse, products)
};

struct ChipsReceipt {
    QString itemId;
    NORVANE_RECORD(ChipsReceipt, itemId)
};

template <class Receipt>
Base::JsonValue PurchaseRequest(const Receipt& receipt, const QString& receiverId, const PurchaseSource& source)
{
    // The receipt goes in as JSON text inside a string field, not as a nested object.
    Base::Json order{{"receipt", Base::WriteJson(receipt)},
                     {"receiverId", receiverId.toStdString()},
                     {"storeId", source.storeId.toStdString()}};
    // Tests for null, not for emptiness: a campaign name that is empty but set is still sent.
    if (!source.campaignName.isNull())
        order["exchangeData"] = {{"campaignName", source.campaignName.toStdString()}};
    return order;
}

/// What has no name or no price cannot be sold. (What is of no known kind has not been read at all.)
bool IsSaleable(const StoreProduct& product) { return !product.item.id.isEmpty() && product.PriceToPay(); }

}  // namespace

StoreRepository::StoreRepository(std::shared_ptr<BestHttp::BestHttpRepository> http,
                                 std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                 std::shared_ptr<Domain::Utils::TimeService> time,
                                 std::shared_ptr<Domain::PersistentData::PurchasesPersistentRepository> purchases)
    : http_(std::move(http)), user_(std::move(user)), time_(std::move(time)), purchases_(std::move(purchases))
{
    // Other screens offer what the store has before anybody opens it.
    Own(user_->Profile().Take(1).SafeSubscribe([this](const auto&) { GetStoreProducts().Forget(); }));
    // A restored user triggers a load too, though a product list that is still fresh is returned
    // without a request.
    Own(user_->OnRestored().SafeSubscribe([this] { GetStoreProducts().Forget(); }));
}

template <class T>
bool StoreRepository::IsFresh(const Kept<T>& kept) const
{
    constexpr qint64 hour = 3600;
    const qint64 now = time_->GetServerTimeS();
    // Must be under an hour old and from the same day of server time. Fetched at 86000 s and read
    // at 86500 s, it is only 500 s old but stale, since the day number went from 0 to 1.
    return kept.value && now - kept.since < hour && now / (24 * hour) == kept.since / (24 * hour);
}

Base::Task<std::vector<StoreProduct>> StoreRepository::GetStoreProducts()
{
    if (IsFresh(products_))
        co_return *products_.value;
    StoreResponse store = co_await http_->Get<StoreResponse>(QStringLiteral("/store"));
    // Filtered before it is kept, so cached and fresh results are alike and the two flags below
    // count only what can be sold.
    std::erase_if(store.products, std::not_fn(IsSaleable));
    products_ = {store.products, time_->GetServerTimeS()};
    const auto sells = [&store](auto matches) {
        return std::any_of(store.products.begin(), store.products.end(), matches);
    };
    hasBoosters_ = sells([](const StoreProduct& product) { return product.group == EStoreCategory::Boosters; });
    hasNameChanger_ = sells([](const StoreProduct& product) { return product.item.type == ItemType::NameChanger; });
    co_return store.products;
}

Base::Task<std::optional<StoreProduct>> StoreRepository::GetStoreDailyDealData()
{
    // The kept value is itself optional, so "no deal today" is remembered as well and not asked
    // for again while fresh.
    if (IsFresh(dailyDeal_))
        co_return *dailyDeal_.value;
    std::optional<StoreProduct> deal =
        co_await http_->Get<std::optional<StoreProduct>>(QStringLiteral("/store/promo-deal/daily"));
    if (deal && !IsSaleable(*deal))
        deal.reset();
    dailyDeal_ = {deal, time_->GetServerTimeS()};
    co_return deal;
}

Base::Task<Transaction> StoreRepository::VnkChips(InitiatePurchaseRequest request)
{
    const auto order = PurchaseRequest(ChipsReceipt{request.itemId}, request.receiverId, request.source);
    return Settled(http_->PostRawData<Base::JsonValue, Base::JsonValue>(QStringLiteral("/iap/vnkchips"), {}, order));
}

Base::Task<Transaction> StoreRepository::Redeem(Payment payment, PurchaseSource source)
{
    const auto order = PurchaseRequest(payment, user_->UserId(), source);
    // The provider becomes part of the path and is escaped so that it stays a single segment.
    const QString endPoint = QStringLiteral("/iap/") + BestHttp::Escape(payment.provider);
    return Settled(http_->PostRawData<Base::JsonValue, Base::JsonValue>(endPoint, {}, order));
}

/// A refused order may mean that the store has changed. An accepted one is sold, whatever the receipt looks like.
Base::Task<Transaction> StoreRepository::Settled(Base::Task<Base::JsonValue> purchase)
{
    Base::JsonValue receipt;
    try {
        receipt = co_await purchase;
    } catch (const Domain::Core::Exceptions::DomainException&) {
        // Makes the next read of products or deal go to the server.
        products_.value.reset();
        dailyDeal_.value.reset();
        throw;
    } catch (const Base::JsonException& error) {  // somebody on the way has answered, such as a hotel's sign-in page
        // An answer that is not JSON is reported as a connection failure, and the kept store data
        // stays.
        throw Base::ConnectionException(error.Message());
    }
    // Separate from the block above, because an unreadable receipt must not turn a completed
    // purchase into an error; the caller then gets a default Transaction.
    try {
        const auto transaction = Base::FromJson<Transaction>(receipt);
        Remember(transaction.transactionId);
        co_return transaction;
    } catch (const Base::JsonException& error) {
        Base::Log::Warning(QStringLiteral("the receipt cannot be read: ") + error.Message());
    }
    co_return Transaction();
}

/// The same payment may be handed in again.
void StoreRepository::Remember(const QString& transactionId)
{
    // Works on a copy and assigns the whole list back. Empty and already known ids return early
    // and leave the stored list untouched.
    std::vector<QString> completed = purchases_->Data().Completed.Value();
    if (transactionId.isEmpty() || std::find(completed.begin(), completed.end(), transactionId) != completed.end())
        return;
    completed.push_back(transactionId);
    purchases_->Data().Completed = std::move(completed);
}

}  // namespace Norvane::Application::Store
