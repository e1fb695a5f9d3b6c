/*
 * Turns store products into the plain maps and texts that the cards draw. SectionsOf groups the
 * products and calls LooksOf for each; LooksOf puts together the picture, amount, label and price
 * from the small helpers. Nothing is kept between calls: all texts come from the localization
 * service passed in.
 */
#include "screens/store/ProductLooks.h"

#include "base/json/EnumUtils.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "ui/widgets/rewards/BoosterPicture.h"

#include <QFile>

#include <algorithm>

namespace Norvane::UI::Store {

using namespace Domain::Store;
using Domain::Items::Item;
using Domain::Items::ItemType;

namespace {

/// The pile that the server names, or the first one.
QString Pile(const QString& kind, QString previewUrl)
{
    // The URL is taken by value because remove changes it in place. For chips,
    // "shop/items/chips-3" becomes "bonuses/chips-3" if that picture is among the resources; a
    // missing file, or a name of another kind such as "skippies-2", gives "bonuses/chips-1".
    const QString name = previewUrl.remove(QStringLiteral("shop/items/"));
    const QString path = QStringLiteral("bonuses/") + name;
    const bool isKnown = name.startsWith(kind) && QFile::exists(QStringLiteral(":/assets/pictures/%1.svg").arg(path));
    return isKnown ? path : QStringLiteral("bonuses/%1-1").arg(kind);
}

/// Of what runs out it is the time that counts, and not that there is one of it.
QString AmountText(const Item& item, const Domain::Localization::ILocalizationService& texts)
{
    const bool runsOut = item.type == ItemType::Vip || item.type == ItemType::Booster;
    // A booster with amount 1 and a lifetime shows the lifetime, while a chip pack with an amount
    // shows the amount.
    if (item.amount && !runsOut)
        return texts.GetLocalizedAmount(*item.amount);
    // A missing lifetime counts as 0, and both leave the text empty.
    return item.lifeTime.value_or(0) > 0 ? texts.GetLocalizedLifetime(*item.lifeTime).trimmed() : QString();
}

QString LabelOf(const StoreProductFlags& flags, const Domain::Localization::Store& keys)
{
    // A product with both flags is labelled as best value, since there is room for one label.
    return flags.bestValue ? keys.BEST_VALUE : flags.mostPopular ? keys.MOST_POPULAR : QString();
}

/// Boosters cost whole chips, which are written the language's way.
QString PriceOnCard(const StoreProduct& product, const Domain::Localization::ILocalizationService& texts)
{
    const Price price = product.PriceToPay().value_or(Price());
    // Only boosters paid with chips take this way; the cast would cut the cents off a money price.
    const bool isGrouped = product.group == EStoreCategory::Boosters && price.IsChips();
    return isGrouped ? texts.GetLocalizedAmount(static_cast<qint64>(price.amount)) : PriceText(price);
}

QString TitleOf(EStoreCategory category, const Domain::Localization::Store& keys)
{
    // Other categories have an empty title, but their section is still made.
    switch (category) {
    case EStoreCategory::Currency: return keys.CURRENCY;
    case EStoreCategory::Boosters: return keys.XP_BOOSTERS;
    default: return {};
    }
}

}  // namespace

QString PriceText(const Price& price)
{
    // The sign stands before the number for dollars and euros and after it for leva: 4.99 reads
    // "$4.99", "€4.99" or "4.99 лв.". Chips get the bare number.
    switch (price.type) {
    case ECurrencyType::Chips: break;
    case ECurrencyType::USD: return QLatin1Char('$') + price.Text();
    case ECurrencyType::EUR: return QStringLiteral("€") + price.Text();
    case ECurrencyType::BGN: return price.Text() + QStringLiteral(" лв.");
    }
    return price.Text();
}

QString PictureOf(const Item& item)
{
    // Packs and boosters follow the server's preview, the name changer has a fixed icon, and types
    // not named here get a chest.
    switch (item.type) {
    case ItemType::ChipPack: return Pile(QStringLiteral("chips"), item.data.clientPreviewUrl);
    case ItemType::SkippiesPack: return Pile(QStringLiteral("skippies"), item.data.clientPreviewUrl);
    case ItemType::Booster: return Widgets::BoosterPicture(item.data.clientPreviewUrl);
    case ItemType::NameChanger: return QStringLiteral("icons/edit");
    case ItemType::Vip: return {};
    default: return QStringLiteral("bonuses/chest-1");
    }
}

QVariantMap LooksOf(const StoreProduct& product, const Domain::Localization::ILocalizationService& texts)
{
    return {{QStringLiteral("id"), product.item.id},
            {QStringLiteral("kind"), Base::EnumUtils::EnumToString(product.item.type)},
            {QStringLiteral("picture"), PictureOf(product.item)},
            {QStringLiteral("amount"), AmountText(product.item, texts)},
            {QStringLiteral("label"), LabelOf(product.flags, texts.Keys().STORE)},
            {QStringLiteral("price"), PriceOnCard(product, texts)},
            {QStringLiteral("isPaidWithChips"), product.PriceToPay().value_or(Price()).IsChips()}};
}

QVariantList SectionsOf(const std::vector<StoreProduct>& products,
                        const Domain::Localization::ILocalizationService& texts)
{
    // A vector of pairs keeps the order of first occurrence, which a sorted map would lose.
    // Products of Currency, Boosters, Currency give two sections: Currency with two cards, then
    // Boosters with one.
    std::vector<std::pair<EStoreCategory, QVariantList>> sections;
    for (const StoreProduct& product : products) {
        auto section = std::find_if(sections.begin(), sections.end(),
                                    [&product](const auto& entry) { return entry.first == product.group; });
        // Inserting may move the whole vector, so the iterator is taken from insert and the old
        // one is not used again.
        if (section == sections.end())
            section = sections.insert(section, {product.group, {}});
        section->second << LooksOf(product, texts);
    }
    QVariantList looks;
    // The maps are made only when all cards are in, because a map holds the list as it was when
    // put there.
    for (const auto& [category, cards] : sections)
        looks << QVariantMap{{QStringLiteral("category"), Base::EnumUtils::EnumToString(category)},
                             {QStringLiteral("title"), TitleOf(category, texts.Keys().STORE)},
                             {QStringLiteral("products"), cards}};
    return looks;
}

}  // namespace Norvane::UI::Store
