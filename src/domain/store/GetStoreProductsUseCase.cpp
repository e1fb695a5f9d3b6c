/*
 * Loads the catalogue once and sorts it into the lists that the store shows. The deal of the day
 * is asked for separately and may be absent. Filtering and sorting work on one local copy, so the
 * order of the steps decides what each list can contain.
 */
#include "domain/store/GetStoreProductsUseCase.h"

#include "base/log/Log.h"

#include <algorithm>

namespace Norvane::Domain::Store {

namespace {

// Keeps the order of the input, so lists taken from sorted products are sorted too.
template <class Matches>
std::vector<StoreProduct> All(const std::vector<StoreProduct>& products, Matches matches)
{
    std::vector<StoreProduct> found;
    std::copy_if(products.begin(), products.end(), std::back_inserter(found), matches);
    return found;
}

template <class Matches>
std::optional<StoreProduct> First(const std::vector<StoreProduct>& products, Matches matches)
{
    const auto found = std::find_if(products.begin(), products.end(), matches);
    return found == products.end() ? std::nullopt : std::optional(*found);
}

auto WithId(const QString& id)
{
    return [id](const StoreProduct& product) { return product.item.id == id; };
}

auto OfType(Items::ItemType type)
{
    return [type](const StoreProduct& product) { return product.item.type == type; };
}

}  // namespace

Base::Task<StoreProductsResult> GetStoreProductsUseCase::Execute()
{
    std::vector<StoreProduct> products = co_await repository_->GetStoreProducts();
    StoreProductsResult result;
    result.dailyDealOffer = co_await DailyDeal();
    // Taken before the erase below, which removes products of the Vip group that are not gifts. It
    // is therefore found even without a price.
    result.vipProduct = First(products, WithId(QStringLiteral("vip1")));
    // Dropping products without a price also lets the sort read PriceToPay without a check; keep
    // the two in this order.
    std::erase_if(products, [](const StoreProduct& product) {
        return (product.group == EStoreCategory::Vip && !product.item.giftOnly) || !product.PriceToPay();
    });
    // Equal amounts keep the catalogue's order: 5, 2, 5 becomes 2 and then both fives as they
    // stood.
    std::stable_sort(products.begin(), products.end(), [](const StoreProduct& left, const StoreProduct& right) {
        return left.PriceToPay()->amount < right.PriceToPay()->amount;
    });
    result.chipsProducts = All(products, [](const StoreProduct& product) {
        return product.group == EStoreCategory::Currency && !product.item.giftOnly;
    });
    result.chipsDonationProducts = All(products, [](const StoreProduct& product) {
        return product.item.type == Items::ItemType::ChipPack && product.item.giftOnly;
    });
    result.boosterProducts = All(products, OfType(Items::ItemType::Booster));
    result.skippiesProducts = All(products, OfType(Items::ItemType::SkippiesPack));
    result.vipDonationProduct = First(products, WithId(QStringLiteral("vip1_donate")));
    result.nameChanger = First(products, OfType(Items::ItemType::NameChanger));
    result.promoOffers = promoOffers_->StoreBehaviorSubject();
    co_return result;
}

/// A day without a deal closes nothing else.
Base::Task<std::optional<StoreProduct>> GetStoreProductsUseCase::DailyDeal()
{
    try {
        // Awaited inside the try block so that a failed request is caught here and becomes an
        // empty deal.
        co_return co_await repository_->GetStoreDailyDealData();
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("no daily deal: ") + error.Message());
    }
    co_return std::nullopt;
}

}  // namespace Norvane::Domain::Store
