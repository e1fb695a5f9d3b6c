/*
 * Checks how a raw catalogue is turned into what the store shows, and how prices are written. A
 * fake repository parses the products from JSON and hands them out in finished tasks, while its
 * daily deal fails. The use case then has to sort the products into chips, memberships, gifts and
 * utilities, and drop what it does not know.
 */
#include "base/json/Serialization.h"
#include "base/reactive/BehaviorSubject.h"
#include "domain/store/GetStoreProductsUseCase.h"

#include <gtest/gtest.h>

namespace Norvane::Domain::Store {

namespace {

/// A catalogue as the server might send it one day.
struct Shelf : IStoreRepository {
    // The products go through the real JSON reading, so unknown types, groups and currencies are
    // tested there as well.
    explicit Shelf(const char* products) : products_(Base::FromJsonText<std::vector<StoreProduct>>(products)) {}

    Base::Task<std::vector<StoreProduct>> GetStoreProducts() override { return Base::CompletedTask(products_); }
    Base::Task<std::optional<StoreProduct>> GetStoreDailyDealData() override
    {
        throw Base::ApplicationException(QStringLiteral("no deal today"));
        // Never reached, but it makes the function a coroutine: the exception is then kept in the
        // task and appears when that is awaited, not at the call.
        co_return std::nullopt;
    }
    Base::Task<Transaction> VnkChips(InitiatePurchaseRequest) override { return Base::CompletedTask(Transaction()); }
    Base::Task<Transaction> Redeem(Payment, PurchaseSource) override { return Base::CompletedTask(Transaction()); }
    Base::Observable<bool> XpBoostersProductsAvailable() const override { return {}; }
    Base::Observable<bool> NameChangerProductAvailable() const override { return {}; }

    std::vector<StoreProduct> products_;
};

struct NoOffers : Analytics::IPromoOffers {
    Base::Observable<std::vector<Analytics::PromoOffer>> StoreBehaviorSubject() const override { return {}; }
    void OnConversion(const QString&) override {}
};

// Joined in their order, so one comparison checks both which products are there and how they are
// sorted.
QString Ids(const std::vector<StoreProduct>& products)
{
    QStringList ids;
    for (const StoreProduct& product : products)
        ids << product.item.id;
    return ids.join(QLatin1Char(' '));
}

}  // namespace

TEST(StoreCatalogue, SortsWhatItCanSellAndLeavesOutTheRest)
{
    // Four entries must vanish: "free" has no price, "shells" an unknown currency, "dragon" an
    // unknown type and "odd" an unknown group. None of them may spoil the reading of the others.
    GetStoreProductsUseCase getProducts(std::make_shared<Shelf>(R"([
        {"item": {"id": "large", "type": "chipPack"}, "group": "currency", "prices": {"usd": 20}},
        {"item": {"id": "small", "type": "chipPack"}, "group": "currency", "prices": {"usd": 4.99, "chips": 2.5}},
        {"item": {"id": "vip1", "type": "vip"}, "group": "vip", "prices": {"usd": 4.99}},
        {"item": {"id": "vip1_donate", "type": "vip", "giftOnly": true}, "group": "vip", "prices": {"usd": 4.99}},
        {"item": {"id": "gift", "type": "chipPack", "giftOnly": true}, "group": "currency", "prices": {"usd": 1}},
        {"item": {"id": "free", "type": "chipPack"}, "group": "currency", "prices": {}},
        {"item": {"id": "shells", "type": "chipPack"}, "group": "currency", "prices": {"shells": 3}},
        {"item": {"id": "dragon", "type": "dragon"}, "group": "currency", "prices": {"usd": 3}},
        {"item": {"id": "unlocker", "type": "cashbackUnlocker"}, "group": "currency", "prices": {"usd": 9}},
        {"item": {"id": "odd", "type": "chipPack"}, "group": "oddities", "prices": {"usd": 3}},
        {"item": {"id": "name", "type": "nameChanger"}, "group": "utility", "prices": {"chips": 2500}}])"),
                                        std::make_shared<NoOffers>());
    // All the fake's tasks are finished at once, so the result can be read without an event loop.
    const StoreProductsResult store = getProducts.Execute().Result();
    // Sorted by price, 4.99, 9 and 20, although the catalogue begins with the dearest. The
    // unlocker is sold among the chips because its group is currency.
    EXPECT_EQ(Ids(store.chipsProducts), u"small unlocker large");
    EXPECT_EQ(Ids(store.chipsDonationProducts), u"gift");
    EXPECT_EQ(store.vipProduct->item.id, u"vip1");
    EXPECT_EQ(store.vipDonationProduct->item.id, u"vip1_donate");
    EXPECT_EQ(store.nameChanger->item.id, u"name");
    EXPECT_FALSE(store.dailyDealOffer) << "a day without a deal closes nothing else";
}

TEST(StoreCatalogue, TellsPricesInDigitsAlone)
{
    // Chips are whole numbers without separators or an exponent, which a default number format
    // would give at this size. Money has two decimals, so 0.5 becomes 0.50.
    EXPECT_EQ((Price{20000000, ECurrencyType::Chips}).Text(), u"20000000");
    EXPECT_EQ((Price{4.99, ECurrencyType::USD}).Text(), u"4.99");
    EXPECT_EQ((Price{0.5, ECurrencyType::EUR}).Text(), u"0.50");
}

}  // namespace Norvane::Domain::Store
