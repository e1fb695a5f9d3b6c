/*
 * Sells gifts that players send each other, paid for in chips. The price list is read once, when
 * the feature is built, and both routes work from it: GET returns a catalogue made in advance, and
 * POST goes to Buy. Buy checks the order, takes the chips through the ledger and then reports the
 * deed to whoever follows deeds.
 */
#include "base/json/Serialization.h"
#include "standin/Backend.h"

namespace Norvane::Standin {

namespace {

struct GiftOrder {
    QString itemId;
    std::vector<QString> receivers;
    QString roomId;
    NORVANE_RECORD(GiftOrder, itemId, receivers, roomId)
};

/// What players buy for each other at the table.
class Gifts : public Feature {
public:
    explicit Gifts(Backend& backend) : backend_(backend)
    {
        const auto prices = Base::FromJsonText<Base::OrderedMap<QString, int>>(ReadData(QStringLiteral("gifts.json")));
        Base::Json products = Base::Json::array();
        for (const auto& [id, price] : prices)
            products.push_back(Product(id, price));
        const Base::JsonValue catalogue = Base::Json{{"id", "gifts"},
                                                     {"products", products},
                                                     {"activeGroups", Base::Json::array({"gifts"})},
                                                     {"paymentProviders", Base::Json::array()},
                                                     {"limitPerItem", ""},
                                                     {"defaultCurrency", "chips"}};
        backend.routes.Signed("GET", QStringLiteral("/store/gifts"),
                              [catalogue](const Call&) { return HttpResponse(catalogue); });
        // The handler holds its own copy of the prices, which would otherwise end with the
        // constructor.
        backend.routes.Signed("POST", QStringLiteral("/store/gifts"),
                              [this, prices](const Call& call) { return Buy(*call.account, call.request, prices); });
    }

private:
    static Base::Json Product(const QString& id, int price)
    {
        Domain::Store::Item item;
        item.id = id;
        item.type = QStringLiteral("gift");
        item.durability = QStringLiteral("consumable");
        item.amount = 1;
        return {{"item", Base::WriteJson(item)},     {"vCurrency", true},
                {"prices", {{"chips", price}}},      {"group", "gifts"},
                {"productId", Base::Json::object()}, {"providers", Base::Json::array()},
                {"flags", Base::Json::object()}};
    }

    // Charges the price once for each entry in receivers, so an id listed twice is paid for twice.
    // An unknown gift and an empty list are refused alike, before any chips move.
    HttpResponse Buy(Account& sender, const HttpRequest& request, const Base::OrderedMap<QString, int>& prices) const
    {
        const auto order = Base::FromJson<GiftOrder>(request.Json());
        const int* price = prices.Find(order.itemId);
        if (!price || order.receivers.empty())
            throw Refusal(QStringLiteral("notFound"), 404);
        // Multiplied in 64 bits, so that a long list cannot overflow before it is compared with
        // the wallet. A gift of 300 for three players costs 900: 899 chips are refused, 900 are
        // enough.
        const qint64 total = qint64{*price} * static_cast<qint64>(order.receivers.size());
        if (total > sender.wallet.chips)
            throw Refusal(QStringLiteral("requirementNotMeet"), 402);
        backend_.ledger.AddChips(sender, -static_cast<int>(total));
        // Reported after the payment, with the number of receivers as its amount, so a refused
        // order leaves no deed.
        backend_.deeds.OnNext({sender, Deed::Kind::SendGift, static_cast<int>(order.receivers.size()), {}, {}});
        return Base::JsonValue(
            Base::Json{{"giftId", order.itemId.toStdString()}, {"senderId", sender.id.toStdString()}});
    }

    Backend& backend_;
};

const RegisteredFeature<Gifts> registered;

}  // namespace

}  // namespace Norvane::Standin
