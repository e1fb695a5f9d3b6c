/*
 * Sells the products of store.json for chips or against payments from the till, and lets players
 * give items to each other. Both ways of buying check that the buyer can have the item and then
 * meet in HandOver, which records the purchase, delivers it, publishes the deed and sends the
 * receipt. The till keeps one book for everybody, apart from the purchases of each account. Pay
 * writes a payment into it, Redeem turns the payment into goods, and a separate call marks it as
 * finished; redeeming alone does not.
 */
#include "domain/store/IBillingService.h"
#include "standin/Backend.h"
#include "standin/players/Kept.h"

#include <QUuid>

#include <algorithm>

namespace Norvane::Standin {

namespace {

using namespace Domain::Store;
using Domain::Items::ItemType;

// Read once and completed in the constructor. There must be at least one daily deal, because
// DailyDeal divides by their number.
struct Assortment {
    std::vector<StoreProduct> products;
    std::vector<StoreProduct> dailyDeals;  ///< one after the other
    NORVANE_RECORD(Assortment, products, dailyDeals)
};

struct ChipsReceipt {
    QString itemId;
    NORVANE_RECORD(ChipsReceipt, itemId)
};

struct ExchangeData {
    QString campaignName;
    NORVANE_RECORD(ExchangeData, campaignName)
};

// The receipt is what differs between the ways to pay: an item id for chips, a whole Payment for
// the till.
template <class Receipt>
struct Order {
    Receipt receipt;
    QString receiverId;
    ExchangeData exchangeData;
    NORVANE_RECORD(Order, receipt, receiverId, exchangeData)
};

struct Donation {
    QString itemId;
    QString receiverId;
    NORVANE_RECORD(Donation, itemId, receiverId)
};

/// What a player has bought, and with what.
struct Purchase {
    // Left empty by the callers of HandOver, which fills it in.
    QString transactionId;
    QString itemId;
    // The price taken from the wallet; 0 for what was paid at the till.
    int chips = 0;
    // Empty for a purchase with chips. Redeem looks here to see whether a payment has already
    // bought something.
    QString paymentToken;
    QString campaignName;  ///< that has offered it
    NORVANE_RECORD(Purchase, transactionId, itemId, chips, paymentToken, campaignName)
};

struct Purchases {
    std::vector<Purchase> all;
    NORVANE_RECORD(Purchases, all)
};

enum class PaymentState { Paid, Cancelled, Failed, Pending };
NORVANE_ENUM(PaymentState, {PaymentState::Paid, "Paid", "paid"}, {PaymentState::Cancelled, "Cancelled", "cancelled"},
             {PaymentState::Failed, "Failed", "failed"}, {PaymentState::Pending, "Pending", "pending"})

struct PaymentOrder {
    QString player;
    QString productId;
    QString itemId;
    NORVANE_RECORD(PaymentOrder, player, productId, itemId)
};

/// Play money that has been paid, or will be.
struct TillEntry {
    Payment payment;
    QString player;
    // Lies ahead for a pending payment, which counts as paid once this time has come.
    qint64 paidAt = 0;  ///< Unix seconds
    // Takes the payment off the list of unfinished ones. Redeem does not look at it.
    bool isFinished = false;
    NORVANE_RECORD(TillEntry, payment, player, paidAt, isFinished)
};

struct TillBook {
    std::vector<TillEntry> entries;
    NORVANE_RECORD(TillBook, entries)

    TillEntry* Find(const QString& token)
    {
        const auto found = std::find_if(entries.begin(), entries.end(),
                                        [&token](const TillEntry& entry) { return entry.payment.token == token; });
        // The pointer leads into entries, so it holds only as long as this book lives and its
        // entries are not added to or removed.
        return found == entries.end() ? nullptr : &*found;
    }
};

struct NextPayment {
    PaymentState state = PaymentState::Paid;
    NORVANE_RECORD(NextPayment, state)
};

/// The store, and a till that takes play money, as the shop of a phone takes real money.
class Store : public Feature {
public:
    explicit Store(Backend& backend)
        : backend_(backend),
          purchases_(backend.accounts, QStringLiteral("purchases")),
          till_(backend.accounts, QStringLiteral("till"))
    {
        // DailyDeal, Product and Sold hand out references into these lists, so nothing may be
        // added or removed once the routes are in use.
        for (auto* products : {&assortment_.products, &assortment_.dailyDeals}) {
            for (StoreProduct& product : *products)
                Complete(product);
        }
        AddStore();
        AddTill();
    }

private:
    static void Complete(StoreProduct& product)
    {
        QString& preview = product.item.data.clientPreviewUrl;
        // An item for giving away shares the picture of the plain one: "rose_donate" leads to
        // "shop/items/rose". A preview that is empty but not null is left alone.
        if (preview.isNull())
            preview = QStringLiteral("shop/items/") + QString(product.item.id).remove(QStringLiteral("_donate"));
        product.item.durability = QStringLiteral("consumable");
        product.productId = {{QStringLiteral("desktop"), QStringLiteral("dominoes.") + product.item.id}};
    }

    void AddStore()
    {
        backend_.routes.Signed("GET", QStringLiteral("/store"), [this](const Call&) {
            return HttpResponse(Base::JsonValue(Base::Json{
                {"id", "store"}, {"products", Base::WriteJson(assortment_.products)}, {"defaultCurrency", "chips"}}));
        });
        backend_.routes.Signed("GET", QStringLiteral("/store/promo-deal/daily"),
                               [this](const Call&) { return HttpResponse(Base::ToJson(DailyDeal())); });
        backend_.routes.Signed("POST", QStringLiteral("/iap/vnkchips"), [this](const Call& call) {
            const auto order = Base::FromJson<Order<ChipsReceipt>>(call.request.Json());
            return SellForChips(*call.account, order.receipt.itemId, order.exchangeData.campaignName);
        });
        backend_.routes.Signed("POST", QStringLiteral("/iap/desktop"), [this](const Call& call) {
            const auto order = Base::FromJson<Order<Payment>>(call.request.Json());
            return Redeem(*call.account, order.receipt, order.exchangeData.campaignName);
        });
        backend_.routes.Signed("POST", QStringLiteral("/users/inventory/gift"), [this](const Call& call) {
            const auto donation = Base::FromJson<Donation>(call.request.Json());
            Donate(*call.account, backend_.Player(donation.receiverId), donation.itemId);
            return HttpResponse();
        });
        backend_.routes.Open("GET", QStringLiteral("/standin/purchases/{player}"), [this](const Call& call) {
            return HttpResponse(Base::ToJson(purchases_.Of(backend_.Player(call[QStringLiteral("player")])).all));
        });
    }

    void AddTill()
    {
        backend_.routes.Open("POST", QStringLiteral("/standin/till"), [this](const Call& call) {
            // Holds for the next payment alone, since Pay sets it back to Paid.
            next_ = Base::FromJson<NextPayment>(call.request.Json()).state;
            return HttpResponse();
        });
        backend_.routes.Open("POST", QStringLiteral("/standin/till/payments"), [this](const Call& call) {
            return Pay(Base::FromJson<PaymentOrder>(call.request.Json()));
        });
        backend_.routes.Open("GET", QStringLiteral("/standin/till/payments/{player}"), [this](const Call& call) {
            std::vector<Payment> unfinished;
            for (const TillEntry& entry : till_.Own().entries) {
                // A pending payment shows up here when its time has come. Cancelled and failed
                // ones cannot, as Pay does not write them down.
                if (!entry.isFinished && entry.player == call[QStringLiteral("player")] && IsPaid(entry))
                    unfinished.push_back(entry.payment);
            }
            return HttpResponse(Base::ToJson(unfinished));
        });
        backend_.routes.Open("POST", QStringLiteral("/standin/till/finish"), [this](const Call& call) {
            // Own gives a book to work on, and the change lasts through KeepOwn. An unknown token
            // changes nothing and gets the same answer.
            TillBook book = till_.Own();
            if (TillEntry* entry = book.Find(Base::FromJson<Payment>(call.request.Json()).token))
                entry->isFinished = true;
            till_.KeepOwn(book);
            return HttpResponse();
        });
    }

    const StoreProduct& DailyDeal() const
    {
        // Days are counted from the Unix epoch, so the deal changes at midnight UTC. On day 10
        // with 3 deals, 10 % 3 = 1 picks the second.
        constexpr qint64 day = 86400;
        return assortment_
            .dailyDeals[static_cast<std::size_t>(backend_.NowSeconds() / day) % assortment_.dailyDeals.size()];
    }

    /// Yesterday's deal is none any more.
    const StoreProduct& Product(const QString& itemId) const
    {
        // Today's deal goes before a product with the same id, so the deal's price is the one that
        // counts.
        if (DailyDeal().item.id == itemId)
            return DailyDeal();
        const auto found = std::find_if(assortment_.products.begin(), assortment_.products.end(),
                                        [&itemId](const StoreProduct& product) { return product.item.id == itemId; });
        if (found == assortment_.products.end())
            throw Refusal(QStringLiteral("notFound"), 404);
        return *found;
    }

    HttpResponse SellForChips(Account& buyer, const QString& itemId, const QString& campaignName) const
    {
        const StoreProduct& product = Product(itemId);
        // A product without a price in chips cannot be bought this way, even if it is in the
        // store.
        const double* price = product.prices.Find(ECurrencyType::Chips);
        if (!price)
            throw Refusal(QStringLiteral("notFound"), 404);
        // Checked before anything is taken, so a refusal leaves wallet and purchases as they were.
        if (*price > buyer.wallet.chips)
            throw Refusal(QStringLiteral("requirementNotMeet"), 402);
        const int chips = static_cast<int>(*price);
        backend_.ledger.AddChips(buyer, -chips, QStringLiteral("price"));
        return HandOver(buyer, product, {{}, itemId, chips, {}, campaignName});
    }

    /// A payment buys one thing, however often it is shown.
    HttpResponse Redeem(Account& buyer, const Payment& payment, const QString& campaignName) const
    {
        TillBook book = till_.Own();
        const TillEntry* entry = book.Find(payment.token);
        // An unknown token, a payment of another player and a pending one that is not yet due all
        // get the same refusal.
        if (!entry || entry->player != buyer.id || !IsPaid(*entry))
            throw Refusal({}, 402);
        const Purchases before = purchases_.Of(buyer);
        // A payment shown again gets a receipt with the transaction id of the first time. HandOver
        // is not reached, so there are no second goods, no deed and no message.
        for (const Purchase& purchase : before.all) {
            if (purchase.paymentToken == payment.token)
                return Receipt(purchase, Sold(entry->payment.itemId));
        }
        return HandOver(buyer, Sold(entry->payment.itemId),
                        {{}, entry->payment.itemId, 0, payment.token, campaignName});
    }

    /// Also what is no longer on sale, but paid for.
    const StoreProduct& Sold(const QString& itemId) const
    {
        // Looks through the deals of all days, where Product knows just today's. A payment made
        // before midnight can thus be redeemed after it.
        for (const StoreProduct& deal : assortment_.dailyDeals) {
            if (deal.item.id == itemId)
                return deal;
        }
        return Product(itemId);
    }

    HttpResponse HandOver(Account& buyer, const StoreProduct& product, Purchase purchase) const
    {
        Purchases purchases = purchases_.Of(buyer);
        // The id is set before the purchase is stored, so that a later receipt for the same
        // payment can repeat it.
        purchase.transactionId = QUuid::createUuid().toString(QUuid::WithoutBraces);
        purchases.all.push_back(purchase);
        purchases_.Keep(buyer, purchases);
        // What is only for giving goes into the inventory, where Donate finds it. A name changer
        // raises a counter, and the ledger gives out the rest.
        if (product.item.giftOnly) {
            // The way through JSON turns the item of the store into the type that the inventory
            // holds.
            buyer.profile.inventory.items.push_back({Base::FromJson<Item>(Base::ToJson(product.item))});
            backend_.profileChanges.OnNext(&buyer);
        } else if (product.item.type == ItemType::NameChanger) {
            ++buyer.remainingUsernameChanges;
        } else {
            backend_.ledger.Give(buyer, product.item, QStringLiteral("purchase"));
        }
        // This is what earns a stamp on the stamp card, whether chips or the till paid.
        backend_.deeds.OnNext({buyer, Deed::Kind::BuyItem, 1, {}, {}});
        const HttpResponse receipt = Receipt(purchase, product);
        // The message carries the same transaction as the answer to the request.
        backend_.root->Send(buyer.id, QStringLiteral("iapOk"), Base::ParseJson(receipt.body));
        return receipt;
    }

    static HttpResponse Receipt(const Purchase& purchase, const StoreProduct& product)
    {
        // A product without an amount counts as one.
        return HttpResponse(
            Base::ToJson(Transaction{purchase.transactionId, product, product.item.amount.value_or(1) * 1.0}));
    }

    void Donate(Account& giver, Account& receiver, const QString& itemId) const
    {
        auto& items = giver.profile.inventory.items;
        const auto held =
            std::find_if(items.begin(), items.end(), [&itemId](const auto& entry) { return entry.item.id == itemId; });
        // Nobody can give to himself; that is answered like an item he does not have.
        if (held == items.end() || &giver == &receiver)
            throw Refusal(QStringLiteral("notFound"), 404);
        // Copied before the erase, which makes held invalid. Of several equal items, just the
        // first one found leaves the inventory.
        const auto item = Base::FromJson<Domain::Items::Item>(Base::ToJson(held->item));
        items.erase(held);
        backend_.accounts.SaveSoon();
        backend_.profileChanges.OnNext(&giver);
        backend_.ledger.Give(receiver, item, QStringLiteral("donation"));
        backend_.deeds.OnNext({giver, Deed::Kind::SendGift, 1, {}, {}});
        const Base::Json gift = Inbox::OfGift(item);
        backend_.inbox.Notify(receiver, QStringLiteral("GiftPackageRecieved"), &giver, gift, backend_.NowSeconds());
        backend_.inbox.Notify(giver, QStringLiteral("GiftPackageSent"), &receiver, gift, backend_.NowSeconds());
    }

    bool IsPaid(const TillEntry& entry) const { return entry.paidAt <= backend_.NowSeconds(); }

    HttpResponse Pay(const PaymentOrder& order)
    {
        // Takes the state that was set and puts Paid back in one step, so a cancelled payment does
        // not cancel the one after it.
        const PaymentState state = std::exchange(next_, PaymentState::Paid);
        const QString token = QUuid::createUuid().toString(QUuid::WithoutBraces);
        const Payment payment{QStringLiteral("desktop"), order.productId, token, order.itemId};
        // The answer holds a payment with a token in every state. For a cancelled or failed one
        // the token is not in the book, so Redeem refuses it.
        if (state == PaymentState::Paid || state == PaymentState::Pending) {
            // The timer is in milliseconds: 30000 puts paidAt 30 seconds ahead, and until then
            // IsPaid says no.
            const qint64 wait = state == PaymentState::Pending ? backend_.timers.payment / 1000 : 0;
            TillBook book = till_.Own();
            book.entries.push_back({payment, order.player, backend_.NowSeconds() + wait});
            till_.KeepOwn(book);
        }
        return HttpResponse(
            Base::JsonValue(Base::Json{{"state", Base::WriteJson(state)}, {"payment", Base::WriteJson(payment)}}));
    }

    Backend& backend_;
    // Not const, because the constructor completes the products.
    Assortment assortment_ = Base::FromJsonText<Assortment>(ReadData(QStringLiteral("store.json")));
    const Kept<Purchases> purchases_;
    const Kept<TillBook> till_;
    PaymentState next_ = PaymentState::Paid;
};

const RegisteredFeature<Store> registered;

}  // namespace

}  // namespace Norvane::Standin
