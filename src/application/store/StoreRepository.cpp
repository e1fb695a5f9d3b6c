#include "application/store/StoreRepository.h"

#include "application/besthttp/BestHttpRepository.h"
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

template <class Receipt>
struct PurchaseRequest {
    Receipt receipt;
    QString receiverId;
    QString storeId;
    NORVANE_RECORD(PurchaseRequest, receipt, receiverId, storeId)
};

struct ChipsReceipt {
    QString itemId;
    NORVANE_RECORD(ChipsReceipt, itemId)
};

/// What has no price cannot be sold. (What is of no known kind has not been read at all.)
bool IsSaleable(const StoreProduct& product) { return product.PriceToPay().has_value(); }

}  // namespace

StoreRepository::StoreRepository(std::shared_ptr<BestHttp::BestHttpRepository> http,
                                 std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                 std::shared_ptr<Domain::Utils::TimeService> time)
    : http_(std::move(http)), user_(std::move(user)), time_(std::move(time))
{
    // Other screens offer what the store has before anybody opens it.
    Own(user_->Profile().Take(1).SafeSubscribe([this](const auto&) { GetStoreProducts().Forget(); }));
}

template <class T>
bool StoreRepository::IsFresh(const Kept<T>& kept) const
{
    constexpr qint64 hour = 3600;
    const qint64 now = time_->GetServerTimeS();
    return kept.value && now - kept.since < hour && now / (24 * hour) == kept.since / (24 * hour);
}

Base::Task<std::vector<StoreProduct>> StoreRepository::GetStoreProducts()
{
    if (IsFresh(products_))
        co_return *products_.value;
    StoreResponse store = co_await http_->Get<StoreResponse>(QStringLiteral("/store"));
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
    const PurchaseRequest<ChipsReceipt> order{{request.itemId}, request.receiverId, request.storeId};
    return Settled(http_->PostRawData<Transaction>(QStringLiteral("/iap/vnkchips"), {}, order));
}

Base::Task<Transaction> StoreRepository::Redeem(Payment payment)
{
    const PurchaseRequest<Payment> order{payment, user_->UserId(), QStringLiteral("store:customization")};
    const QString endPoint = QStringLiteral("/iap/") + BestHttp::Escape(payment.provider);
    return http_->PostRawData<Transaction>(endPoint, {}, order);
}

/// A refused order may mean that the store has changed.
Base::Task<Transaction> StoreRepository::Settled(Base::Task<Transaction> purchase)
{
    try {
        co_return co_await purchase;
    } catch (const Domain::Core::Exceptions::DomainException&) {
        products_.value.reset();
        dailyDeal_.value.reset();
        throw;
    }
}

}  // namespace Norvane::Application::Store
