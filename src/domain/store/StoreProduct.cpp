/*
 * Chooses the price that a product is sold at and writes amounts independently of the device's
 * language.
 */
#include "domain/store/StoreProduct.h"

#include <QLocale>

namespace Norvane::Domain::Store {

QString Price::Text() const
{
    QLocale digits = QLocale::c();
    digits.setNumberOptions(QLocale::OmitGroupSeparator);
    // 4.5 becomes 4.50, while 5.0 becomes 5.
    const bool isWhole = amount == std::floor(amount);
    return digits.toString(amount, 'f', isWhole ? 0 : 2);
}

std::optional<Price> StoreProduct::PriceToPay() const
{
    // Chips win wherever they stand in the order.
    if (const double* chips = prices.Find(ECurrencyType::Chips))
        return Price{*chips, ECurrencyType::Chips};
    if (prices.empty())
        return std::nullopt;
    return Price{prices.front().second, prices.front().first};
}

}  // namespace Norvane::Domain::Store
