/*
 * Sells products through a till that is reached over HTTP. Pay sends an order and turns the
 * answered state into a payment or an exception, Unfinished fetches the payments still open for a
 * player, and Finish reports one as done. All three go through Ask, which builds the request,
 * refuses statuses outside 2xx and parses the body. Pay and Finish do not check that there is a
 * till, so Sells should be asked first.
 */
#include "infrastructure/billing/DesktopBilling.h"

#include "base/json/Serialization.h"
#include "domain/store/StoreExceptions.h"

namespace Norvane::Infrastructure::Billing {

using namespace Domain::Store;

namespace {

const QString provider = QStringLiteral("desktop");

enum class PaymentState { Paid, Cancelled, Failed, Pending };
NORVANE_ENUM(PaymentState, {PaymentState::Paid, "Paid", "paid"}, {PaymentState::Cancelled, "Cancelled", "cancelled"},
             {PaymentState::Failed, "Failed", "failed"}, {PaymentState::Pending, "Pending", "pending"})

struct Order {
    QString player;
    QString productId;
    QString itemId;
    NORVANE_RECORD(Order, player, productId, itemId)
};

struct Answer {
    // An answer that nobody has filled in counts as failed, never as paid.
    PaymentState state = PaymentState::Failed;
    Payment payment;
    NORVANE_RECORD(Answer, state, payment)
};

}  // namespace

DesktopBilling::DesktopBilling(std::shared_ptr<Base::Clock> clock, std::shared_ptr<const TillAddress> till)
    : http_(std::move(clock)), till_(std::move(till))
{
}

bool DesktopBilling::Sells(const StoreProduct& product) const
{
    return !till_->url.isEmpty() && product.productId.Contains(provider);
}

Base::Task<Payment> DesktopBilling::Pay(StoreProduct product, Domain::Core::UserId player)
{
    const Order order{player.ToString(), product.productId.Get(provider), product.item.id};
    const auto asking = Ask("POST", QStringLiteral("/payments"), Base::ToJson(order));
    Answer answer;
    try {
        answer = Base::FromJson<Answer>(co_await asking);
    } catch (const Base::Http::HttpException&) {  // if he has paid, it will be found among the unfinished ones
        // A refused status arrives from Ask as this same exception already, so the caller sees one
        // kind of failure for both.
        throw PurchaseFailedException();
    }
    switch (answer.state) {
    case PaymentState::Paid: co_return answer.payment;
    case PaymentState::Cancelled: throw PurchaseCancelledException();
    case PaymentState::Pending: throw PurchasePendingException();
    // Leaves the switch for the throw below, which also catches a value outside the enum.
    case PaymentState::Failed: break;
    }
    throw PurchaseFailedException();
}

Base::Task<std::vector<Payment>> DesktopBilling::Unfinished(Domain::Core::UserId player)
{
    // Without a till there is nothing to look up, so the list is empty and no request is sent.
    if (till_->url.isEmpty())
        co_return std::vector<Payment>();
    const auto asking = Ask("GET", QStringLiteral("/payments/") + player.ToString(), {});
    co_return Base::FromJson<std::vector<Payment>>(co_await asking);
}

Base::Task<> DesktopBilling::Finish(Payment payment)
{
    const auto asking = Ask("POST", QStringLiteral("/finish"), Base::ToJson(payment));
    // The answer's content is not used, but waiting for it lets a failure reach the caller.
    co_await asking;
}

// The arguments are taken by value because a coroutine keeps its own copies while it is suspended,
// where a reference could outlive its target.
Base::Task<Base::JsonValue> DesktopBilling::Ask(QByteArray method, QString path, Base::JsonValue body)
{
    Base::Http::HttpRequest request;
    request.method = method;
    request.url = QUrl(till_->url + path);
    if (method == "POST") {
        request.headers.emplace_back("Content-Type", "application/json");
        request.body = Base::JsonText(body);
    }
    const Base::Http::HttpResponse response = co_await http_.Send(request);
    // Whole-number division keeps the first digit: 204 gives 2 and passes, 302 gives 3 and throws.
    if (response.status / 100 != 2)
        throw PurchaseFailedException();
    // Empty text is no valid JSON, so a reply without a body becomes a default value instead of
    // being parsed.
    co_return response.body.isEmpty() ? Base::JsonValue() : Base::ParseJson(response.body);
}

}  // namespace Norvane::Infrastructure::Billing
