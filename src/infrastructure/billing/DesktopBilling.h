#pragma once

#include "base/http/HttpClient.h"
#include "domain/store/IBillingService.h"

namespace Norvane::Infrastructure::Billing {

/// Where the desktop's shop can be reached. Only a backend for development has one, which takes play money.
struct TillAddress {
    QString url;  ///< empty when there is none
};

/// A desktop has no shop of its own as phones do: in development the backend's till stands in for it.
class DesktopBilling : public Domain::Store::IBillingService, public Base::Owner {
public:
    DesktopBilling(std::shared_ptr<Base::Clock> clock, std::shared_ptr<const TillAddress> till);

    bool Sells(const Domain::Store::StoreProduct& product) const override;
    Base::Task<Domain::Store::Payment> Pay(Domain::Store::StoreProduct product, Domain::Core::UserId player) override;
    Base::Task<std::vector<Domain::Store::Payment>> Unfinished(Domain::Core::UserId player) override;
    Base::Task<> Finish(Domain::Store::Payment payment) override;

private:
    Base::Task<Base::JsonValue> Ask(QByteArray method, QString path, Base::JsonValue body);

    Base::Http::HttpClient http_;
    std::shared_ptr<const TillAddress> till_;
};

}  // namespace Norvane::Infrastructure::Billing
