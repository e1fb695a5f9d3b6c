#pragma once

#include "domain/store/StoreProduct.h"

#include <QVariantMap>

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Store {

/// "$4.99" for money; chips have a picture of their own.
QString PriceText(const Domain::Store::Price& price);

/// The name of the picture for a product; empty for VIP, which has a logo.
QString PictureOf(const Domain::Items::Item& item);

/// {id, kind, picture, amount, label, price, isPaidWithChips} for a product's card.
QVariantMap LooksOf(const Domain::Store::StoreProduct& product,
                    const Domain::Localization::ILocalizationService& texts);

/// {category, title, products} for each category, in the order in which they first occur.
QVariantList SectionsOf(const std::vector<Domain::Store::StoreProduct>& products,
                        const Domain::Localization::ILocalizationService& texts);

}  // namespace Norvane::UI::Store
